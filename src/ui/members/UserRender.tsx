import { observer } from 'mobx-react-lite';
import type { MemberModel } from '@/model/people/MemberModel';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useUserField } from '@/stores/useUserField';
import { MemberRow } from './MemberRow';

/** A selectable member, whose selection the field store holds. The avatar opens the profile. */
export const UserRender = observer(function UserRender({ item }: { item: MemberModel }) {
  const { plenxContext } = useCurrentSolution();
  const { isSingle, isSelected, selectMember, setSelectedMemberId, color } = useUserField();
  const openProfile = () => {
    setSelectedMemberId(item.id);
    navigate(GeneralScreen.userProfilePreview, { plenxContext });
  };
  return (
    <MemberRow
      member={item}
      mark={isSingle ? 'radio' : 'checkbox'}
      isSelected={isSelected(item.id)}
      color={color}
      onPress={() => selectMember(item, !isSelected(item.id))}
      onAvatarPress={openProfile}
    />
  );
});
