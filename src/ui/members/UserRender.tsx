import { observer } from 'mobx-react-lite';
import type { MemberModel } from '@/model/people/MemberModel';
import { useUserField } from '@/stores/useUserField';
import { MemberRow } from './MemberRow';
import { useOpenProfile } from './useOpenProfile';

/** A selectable member, whose selection the field store holds. The avatar opens the profile. */
export const UserRender = observer(function UserRender({ item }: { item: MemberModel }) {
  const openProfile = useOpenProfile();
  const { isSingle, isSelected, selectMember, color } = useUserField();
  return (
    <MemberRow
      member={item}
      mark={isSingle ? 'radio' : 'checkbox'}
      isSelected={isSelected(item.id)}
      color={color}
      onPress={() => selectMember(item, !isSelected(item.id))}
      onAvatarPress={() => openProfile(item.id)}
    />
  );
});
