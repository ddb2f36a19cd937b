import { observer } from 'mobx-react-lite';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useUserField } from '@/stores/useUserField';
import { Touchable } from '@/ui/buttons/Touchable';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { Member } from '@/ui/members/Member';
import { getInitials } from '@/utils/text';

/** A member who has the record open; a press shows the profile. */
export const WatcherItem = observer(function WatcherItem({ watcher }: { watcher: string }) {
  const { plenxContext } = useCurrentSolution();
  const { getMemberData, setSelectedMemberId } = useUserField();
  const { first_name: firstName, last_name: lastName, profileImage } = getMemberData(watcher);
  const openProfile = () => {
    setSelectedMemberId(watcher);
    navigate(GeneralScreen.userProfilePreview, { plenxContext });
  };
  return (
    <Touchable onPress={openProfile}>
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
