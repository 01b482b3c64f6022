import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import { useEffect, useState } from 'react';
import { Dimensions } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { persistOptions, queryClient } from '../api/cache/queryClient';
import { keepRecentWorkouts } from '../api/training/workoutHistory';
import { dropYesterdaysAnswers } from '../api/yesterdaysAnswers';
import { AuthProvider } from '../auth/AuthProvider';
import { startLinkCapture } from '../features/account/sign-in/linkCapture';
import { OfflineSetSync } from '../features/workout/queue/OfflineSetSync';
import { removeLiveNotification, ringsOrShakes } from '../features/workout/running/cues/workoutNotification';
import { loadFonts } from '../platform/fonts';
import { notifications } from '../platform/notifications';
import { DialogHost } from '../ui/dialogs/DialogHost';
import { NotificationHost } from '../ui/dialogs/NotificationHost';
import { ToastProvider } from '../ui/dialogs/ToastProvider';
import { TopStrip } from '../ui/screen/TopStrip';
import { ThemeProvider } from '../ui/theme/ThemeProvider';
import { OfflineBanner } from './OfflineBanner';
import { PageLanguage } from './PageLanguage';
import { RootNavigator } from './RootNavigator';
import { StrictLayout } from './StrictLayout';
import { sessionTasks } from './sessionTasks';
import { ThemedStatusBar } from './ThemedStatusBar';

// A browser can't name its metrics in advance, and without any nothing is mounted before they are measured.
const firstMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

export const App = () => {
  const [fontsReady, setFontsReady] = useState(false);

  useEffect(() => {
    notifications.showWhileOpen(ringsOrShakes);
    removeLiveNotification();
    loadFonts().then(() => setFontsReady(true));
    return startLinkCapture();
  }, []);

  useEffect(() => keepRecentWorkouts(queryClient), []);

  return (
    <StrictLayout>
      <SafeAreaProvider initialMetrics={firstMetrics}>
        <PersistQueryClientProvider
          client={queryClient}
          persistOptions={persistOptions}
          onSuccess={() => dropYesterdaysAnswers(queryClient)}
        >
          <AuthProvider tasks={sessionTasks}>
            <ThemeProvider>
              <ToastProvider>
                {/* The session is restored while the fonts load. */}
                {fontsReady && (
                  <>
                    <ThemedStatusBar />
                    <PageLanguage />
                    <TopStrip strip={<OfflineBanner />}>
                      <RootNavigator />
                    </TopStrip>
                    <OfflineSetSync />
                    <DialogHost />
                    <NotificationHost />
                  </>
                )}
              </ToastProvider>
            </ThemeProvider>
          </AuthProvider>
        </PersistQueryClientProvider>
      </SafeAreaProvider>
    </StrictLayout>
  );
};
