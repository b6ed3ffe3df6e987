import { isDatabaseOpen, openLocalDatabase, setDatabaseAside } from '@kelvo/database';
import { initializeEncryption } from '@kelvo/database/encryption';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { renewIfGone } from '@kelvo/platform/network';
import { startOver } from '@kelvo/platform/restart';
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

/** Whatever isn't known to last may pass: then nobody must be led to give up his data. */
const startProblemOf = (error: unknown): StartProblem =>
  startProblems[(error as { problem?: string } | null)?.problem ?? ''] ?? 'unreadable';

/**
 * The root of the app. The database first, and only then the app itself is loaded: whatever it reads while loading (language,
 * stored slices) must find the database open.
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
        // The screen that is there stays, and answers, until the app is drawn.
        startTransition(() => setState({ kind: 'ready', App }));
      } catch (error) {
        await renewIfGone(error);
        SentryUtil.captureException(error, { extra: { step: 'loadApp' } });
        setState({ kind: 'problem', problem: 'app-incomplete' });
      }
    }, []);

    /** For what a newer version may solve. A new run also asks again for parts that failed to load. */
    const startNewestVersion = async () => {
      setState({ kind: 'loading' });
      if (!(await installUpdate().catch(() => false))) {
        startOver();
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
