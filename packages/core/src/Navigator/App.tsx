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
import { retryUpTo } from '../Api';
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
      // Reports the failures of queries with `isReported`: only once, however many screens use the query.
      onError: (error, { meta }) => {
        if (meta?.isReported) {
          SentryUtil.captureException(error);
        }
      },
    }),
    defaultOptions: {
      // By default, TanStack Query refetches when the window regains focus, and pauses requests while offline. Here, only queries whose
      // first load failed are refetched, and requests are attempted even while offline.
      queries: {
        refetchOnWindowFocus: hasFirstLoadFailed,
        refetchOnReconnect: hasFirstLoadFailed,
        networkMode: 'always',
        retry: retryUpTo(3),
      },
      mutations: { networkMode: 'always' },
    },
  });

// The code below needs the open database. `SecureApp` loads this module only after opening it.
const queryClient = getQueryClient();
enableScreens(true); // hides inactive tabs, which would otherwise show through the active one
SentryUtil.init();
void removeLeftovers();
void foodSuggestions.init();
network.configure({ probeUrl: `${buildSetting('PROBE_BASE_URL') ?? buildSetting('API_BASE_URL')}v4/auth/generate-204/` });
// The browser's own online event only says that a network is attached, not that it reaches the internet.
onlineManager.setEventListener((setOnline) => network.onChange(({ isConnected }) => setOnline(isConnected)));
// Started early because the launch screen waits for the result.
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
