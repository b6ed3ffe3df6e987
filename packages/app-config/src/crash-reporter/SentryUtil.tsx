import { buildSetting } from '@kelvo/platform/environment';
import { crashReports } from '@kelvo/platform/crashReports';
import { type ComponentType } from 'react';
import { View } from 'react-native';

import { Config } from '../store/buildConfig';
import { cleanControl, cleanError, cleanExtra, cleanPath, cleanScreen, cleanText } from './clean';
import { CrashBoundary } from './CrashBoundary';

interface NavigationContainer {
  addListener(type: 'state', listener: () => void): unknown;
  getCurrentRoute(): { name: string } | undefined;
}

const isText = (address: string | undefined): address is string => Boolean(address);

/** The only access to the crash reporter. */
export class SentryUtil {
  static init(): void {
    const servers = [buildSetting('API_BASE_URL'), buildSetting('TREASURY_API_BASE_URL'), buildSetting('DOZAD_API_BASE_URL')];
    crashReports.start({
      dsn: Config.sentryDSN,
      environment: Config.appEnv,
      debug: Config.appEnv !== 'production',
      tracesSampleRate: 0.8,
      tracePropagationTargets: ['localhost', ...servers.filter(isText), /^\/(?!\/)/],
      cleanError,
      cleanText,
      cleanPath,
    });
  }

  static captureException(error: unknown, context: { extra?: Record<string, unknown> } = {}): void {
    SentryUtil.init(); // the app calls this too, but errors while opening the database are reported before the app is loaded
    crashReports.capture(error, cleanExtra(context.extra, error));
  }

  /** Wraps the app: an error during rendering is reported, and the user sees a page with a restart button instead of an empty page. */
  static wrap<Props extends object>(Component: ComponentType<Props>): ComponentType<Props> {
    return function Wrapped(props: Props) {
      return (
        <CrashBoundary onCrash={(error) => SentryUtil.captureException(error, { extra: { step: 'draw' } })}>
          <Component {...props} />
        </CrashBoundary>
      );
    };
  }

  /** Records which kind of element was touched. */
  static withTouchEventBoundary<Props extends object>(Component: ComponentType<Props>): ComponentType<Props> {
    return function Touched(props: Props) {
      return (
        <View
          style={{ flex: 1 }}
          onTouchEnd={(event) => {
            crashReports.addStep('touch', kindOf(event.target));
          }}
        >
          <Component {...props} />
        </View>
      );
    };
  }

  static navigationIntegration = {
    registerNavigationContainer(container: NavigationContainer): void {
      container.addListener('state', () => {
        crashReports.screenChanged(cleanScreen(container.getCurrentRoute()?.name ?? ''));
      });
    },
  };
}

function kindOf(target: unknown): string {
  const element = typeof Element !== 'undefined' && target instanceof Element ? target.closest('[data-testid]') : null;
  return cleanControl(element?.getAttribute('data-testid') ?? '');
}
