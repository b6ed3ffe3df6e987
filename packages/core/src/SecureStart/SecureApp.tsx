import { isDatabaseOpen, openLocalDatabase, setDatabaseAside } from '@kelvo/database';
import { initializeEncryption } from '@kelvo/database/encryption';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { restartIfOutdated } from '@kelvo/platform/network';
import { restartWithoutSaving } from '@kelvo/platform/restart';
import { startTransition, useCallback, useEffect, useState, type ComponentType } from 'react';

import { DatabaseProblem } from './DatabaseProblem';
import { installUpdate } from './installUpdate';
import { LoadingScreen } from './LoadingScreen';
import { type StartProblem } from './problemTexts';

type AppRoot = ComponentType;
type State = { kind: 'loading' } | { kind: 'ready'; App: AppRoot } | { kind: 'problem'; problem: StartProblem };

const startProblems: Record<string, StartProblem> = {
  'in-use': 'in-use',
  'newer-schema': 'newer-schema',
  'no-room': 'no-room',
  'migration-failed': 'not-upgraded',
  'wrong-key': 'key-or-file',
  'key-unreadable': 'key-or-file',
  damaged: 'key-or-file',
};

/** Unknown errors may be temporary. They count as `unreadable`, for which the user isn't offered to set their data aside. */
const startProblemOf = (error: unknown): StartProblem =>
  startProblems[(error as { problem?: string } | null)?.problem ?? ''] ?? 'unreadable';

/**
 * The root of the app. Opens the database first and only then loads the app itself, because the app reads the database while it loads
 * (language, stored slices).
 */
export function secureApp(loadApp: () => Promise<AppRoot>): ComponentType {
  return function SecureApp() {
    const [state, setState] = useState<State>({ kind: 'loading' });

    const start = useCallback(async (options?: { takeOver?: boolean; setAside?: boolean }) => {
      setState({ kind: 'loading' });
      try {
        if (options?.setAside) {
          await setDatabaseAside();
        }
        if (!isDatabaseOpen()) {
          await initializeEncryption();
          await openLocalDatabase({ takeOver: options?.takeOver });
        }
      } catch (error) {
        setState({ kind: 'problem', problem: startProblemOf(error) });
        return;
      }
      try {
        const App = await loadApp();
        // The present screen stays visible and responsive until the app has rendered.
        startTransition(() => setState({ kind: 'ready', App }));
      } catch (error) {
        await restartIfOutdated(error);
        SentryUtil.captureException(error, { extra: { step: 'loadApp' } });
        setState({ kind: 'problem', problem: 'app-incomplete' });
      }
    }, []);

    /** For problems that a newer version may solve. If there is none, the app restarts, which also retries parts that failed to load. */
    const startNewestVersion = async () => {
      setState({ kind: 'loading' });
      if (!(await installUpdate().catch(() => false))) {
        restartWithoutSaving();
      }
    };

    const retry = (problem: StartProblem) => {
      const needsNewRun = problem === 'newer-schema' || problem === 'not-upgraded' || problem === 'app-incomplete';
      return needsNewRun ? startNewestVersion() : start({ takeOver: problem === 'in-use' });
    };

    useEffect(() => {
      void start();
    }, [start]);

    if (state.kind === 'ready') {
      return <state.App />;
    }
    if (state.kind === 'problem') {
      return (
        <DatabaseProblem
          problem={state.problem}
          onRetry={() => void retry(state.problem)}
          onSetAside={() => void start({ setAside: true })}
        />
      );
    }
    return <LoadingScreen />;
  };
}
