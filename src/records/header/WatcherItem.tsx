import { observer } from 'mobx-react-lite';
import { useUserField } from '@/stores/useUserField';
import { Touchable } from '@/ui/buttons/Touchable';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { Member } from '@/ui/members/Member';
import { useOpenProfile } from '@/ui/members/useOpenProfile';
import { getInitials } from '@/utils/text';

/** A member who has the record open; a press opens the profile. */
export const WatcherItem = observer(function WatcherItem({ watcher }: { watcher: string }) {
  const openProfile = useOpenProfile();
  const { getMemberData } = useUserField();
  const { first_name: firstName, last_name: lastName, profileImage } = getMemberData(watcher);
  return (
    <Touchable onPress={() => openProfile(watcher)}>
      <Member
        shouldShowName
        avatarSize={AvatarSize.xl}
        profileImage={profileImage}
        initials={getInitials(firstName, lastName)}
        firstName={firstName}
        lastName={lastName}
      />
    </Touchable>
  );
});
