import { useEffect } from 'react';
import { PushNotificationsService } from '@/api/PushNotificationsService';

/**
 * Shows push notifications that arrive while the app is in the foreground, and follows their links when they
 * are pressed.
 */
export function usePushNotifications(): void {
  useEffect(() => {
    const endMessages = PushNotificationsService.registerForegroundHandler();
    const endPresses = PushNotificationsService.registerLocalNotificationPressHandler();
    PushNotificationsService.handleNotificationOpenedApp();
    return () => {
      endMessages();
      endPresses();
    };
  }, []);
}
