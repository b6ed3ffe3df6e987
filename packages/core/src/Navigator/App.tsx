import { fireEvent, initAnalytics } from '@kelvo/analytics';
import { getConfig } from '@kelvo/app-config';
import { apiConfig } from '@kelvo/app-config/constants';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { nextTask } from '@kelvo/platform/clock';
import { buildSetting } from '@kelvo/platform/environment';
import { deviceEvents } from '@kelvo/platform/events';
import { foodSuggestions } from '@kelvo/platform/foodSuggestions';
import { network } from '@kelvo/platform/network';
import { defaultTheme, type Theme, ThemeProvider } from '@kelvo/theme';
import { onlineManager, QueryCache, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { enableScreens } from 'react-native-screens';
import { Provider, useDispatch, useSelector } from 'react-redux';

import { isAuthenticated, TwoFactorAuthProvider } from '../Account';
import { upTo } from '../Api';
import { setAppLocale } from '../Effects';
import { LanguageProvider } from '../Language';
import { NotificationProvider, Notifications } from '../Notifications';
import { restoreStore, type RootState, store } from '../Store';
import { PhotoCropper } from '../UI/cropping';
import { hasFirstLoadFailed } from '../UI/loading';
import { ToastProvider } from '../UI/toasts';
import { AppNavigator, preloadSignIn } from './AppNavigator';
import { removeLeftovers } from './launch/removeLeftovers';
import { ExitHealthAppSnackbar } from './notices/ExitHealthAppSnackbar';
import { TrackingWarningDialog } from './notices/TrackingWarningDialog';

const getQueryClient = () =>
  new QueryClient({
    queryCache: new QueryCache({
      // Here a failure is told once, whatever number of screens wait for the answer.
      onError: (error, { meta }) => {
        if (meta?.isReported) {
          SentryUtil.captureException(error);
        }
      },
    }),
    defaultOptions: {
      // A phone's app is not a browser tab: coming back to it is no reason to ask again for what is there, and a request is tried without a
      // network too.
      queries: { refetchOnWindowFocus: hasFirstLoadFailed, refetchOnReconnect: hasFirstLoadFailed, networkMode: 'always', retry: upTo(3) },
      mutations: { networkMode: 'always' },
    },
  });

// All of this needs the open database, which is why this module is loaded only then.
const queryClient = getQueryClient();
enableScreens(true); // hides the tabs that are not shown; else they lie under the others and can be seen through them
SentryUtil.init();
void removeLeftovers();
void foodSuggestions.init();
network.configure({ probeUrl: `${buildSetting('PROBE_BASE_URL') ?? buildSetting('API_BASE_URL')}v4/auth/generate-204/` });
// A browser tells only of its own cable or Wi-Fi, which may lead nowhere.
onlineManager.setEventListener((setOnline) => network.onChange(({ isConnected }) => setOnline(isConnected)));
// The launch screen waits for the answer.
void network.fetchRecent();
initAnalytics({
  headers: { 'X-User-Agent': apiConfig.commonHeaders['User-Agent'] },
  baseURL: buildSetting('DOZAD_API_BASE_URL') ?? '',
});

function Language({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  return (
    <LanguageProvider
      isAuthenticated={useSelector((state: RootState) => isAuthenticated(state))}
      onLocale={(locale) => dispatch(setAppLocale(locale))}
    >
      {children}
    </LanguageProvider>
  );
}

function AppRoot() {
  useEffect(() => {
    fireEvent({ name: 'app_open', once: true }).catch(() => undefined);
    return () => {
      deviceEvents.removeAll();
    };
  }, []);
  return (
    <ThemeProvider theme={getConfig<Theme>('theme', defaultTheme)}>
      <ToastProvider>
        <QueryClientProvider client={queryClient}>
          <Provider store={store}>
            <TwoFactorAuthProvider>
              <Language>
                <NotificationProvider>
                  <TrackingWarningDialog />
                  <AppNavigator />
                </NotificationProvider>
                <Notifications />
                <ExitHealthAppSnackbar />
                <PhotoCropper />
              </Language>
            </TwoFactorAuthProvider>
          </Provider>
        </QueryClientProvider>
      </ToastProvider>
    </ThemeProvider>
  );
}

const App = SentryUtil.withTouchEventBoundary(SentryUtil.wrap(AppRoot));

export async function openApp(): Promise<ComponentType> {
  await nextTask();
  const restored = restoreStore();
  preloadSignIn();
  await restored;
  return App;
}
