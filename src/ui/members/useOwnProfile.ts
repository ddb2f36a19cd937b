import { useEffect, useState } from 'react';
import { type UserProfile, UserProfileProviderImplementation } from '@/api/UserProfileProviderImplementation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';

/**
 * The signed-in user's profile as stored on the device. Call it in an observer: it is read again after the picture or
 * the personal information has changed.
 */
export function useOwnProfile(): UserProfile | undefined {
  const { currentUserProfileInformation, updateUserProfileImageStatus } = useStores().memberStore;
  const [profile, setProfile] = useState<UserProfile>();
  useEffect(() => {
    UserProfileProviderImplementation.get().then(setProfile, ErrorReportingService.captureException);
  }, [currentUserProfileInformation, updateUserProfileImageStatus]);
  return profile;
}
