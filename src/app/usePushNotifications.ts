import { useEffect } from 'react';
import { PushNotificationsService } from '@/api/PushNotificationsService';

/** Shows pushes that arrive while the app is in front, and follows the links of pressed ones. */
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
