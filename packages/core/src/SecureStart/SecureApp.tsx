import { isDatabaseOpen, openLocalDatabase, setDatabaseAside } from '@kelvo/database';
import { getEncryptionKey, initializeEncryption } from '@kelvo/database/encryption';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { restartApp } from '@kelvo/platform/restart';
import { useCallback, useEffect, useState, type ComponentType } from 'react';

import { DatabaseProblem } from './DatabaseProblem';
import { LoadingScreen } from './LoadingScreen';
import { type StartProblem } from './problemTexts';

type AppRoot = ComponentType;
type State = { kind: 'loading' } | { kind: 'ready'; App: AppRoot } | { kind: 'problem'; problem: StartProblem };

function startProblemOf(error: unknown): StartProblem {
  const problem = (error as { problem?: string } | null)?.problem;
  return problem === 'in-use' || problem === 'newer-schema' || problem === 'unreadable' ? problem : 'key-or-file';
}

/**
 * The root of the app. Keys first, then the database, and only then the app itself is loaded: whatever it reads while
 * loading (language, stored slices) must find the database open.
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
          await getEncryptionKey();
          await initializeEncryption();
          await openLocalDatabase({ takeOver: options?.takeOver });
        }
      } catch (error) {
        setState({ kind: 'problem', problem: startProblemOf(error) });
        return;
      }
      try {
        const App = await loadApp();
        setState({ kind: 'ready', App });
      } catch (error) {
        SentryUtil.captureException(error, { extra: { step: 'loadApp' } });
        setState({ kind: 'problem', problem: 'app-incomplete' });
      }
    }, []);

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
          // A part that failed to load is not asked for again in the same run.
          onRetry={() => void (state.problem === 'app-incomplete' ? restartApp() : start())}
          onTakeOver={() => void start({ takeOver: true })}
          onSetAside={() => void start({ setAside: true })}
        />
      );
    }
    return <LoadingScreen />;
  };
}
