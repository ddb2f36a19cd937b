/*
 * Patches the profile on the platform first, then passes the returned user on to the local copies,
 * so a failed patch changes nothing here.
 */
import { UserProfileProviderImplementation } from '@/api/UserProfileProviderImplementation';
import { UserProfileService } from '@/api/UserProfileService';
import { getStores } from '@/stores/getStores';
import type { FileObject } from '@/utils/FileObject';

/** Sets or removes the member's picture, and shows it everywhere. */
export async function saveProfileImage(image: FileObject | null): Promise<void> {
  const { memberStore } = getStores();
  const user = await UserProfileService.patch({ profile_image: image });
  await UserProfileProviderImplementation.save(user);
  memberStore.updateUserImage();
  const { profileImage, fileSecurity } = user;
  // Members hold their image as a list, which is empty after removal; the user's `fileSecurity`
  // goes before the image's own.
  const images = profileImage ? [{ ...profileImage, security: fileSecurity ?? profileImage.security }] : [];
  memberStore.updateMembers([{ id: memberStore.currentMemberId, profileImage: images }]);
}
