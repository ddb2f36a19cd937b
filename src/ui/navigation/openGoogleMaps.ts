import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getMapAddress } from '@/platform/mapAddress';
import { openUrl } from '@/platform/openUrl';

type Place = {
  latitude: string;
  longitude: string;
  /** The address to search for in the map app. */
  value: string;
};

/** Shows a place in the device's map app. */
export async function openGoogleMaps({ latitude, longitude, value }: Place): Promise<void> {
  if (!latitude || !longitude) return;
  try {
    await openUrl(getMapAddress(latitude, longitude, value));
  } catch (error) {
    // The device has no map app.
    const isWithoutApp = error instanceof Error && error.message.includes('Unable to open URL');
    if (!isWithoutApp) void ErrorReportingService.captureException(error);
  }
}
