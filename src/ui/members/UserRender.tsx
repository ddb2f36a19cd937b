/*
 * Connects one member to the shared selection store and draws it as a `MemberRow`. As an observer
 * it follows the store, which also decides between a radio button and a checkbox.
 */
import { observer } from 'mobx-react-lite';
import type { MemberModel } from '@/model/people/MemberModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { MemberRow } from './MemberRow';
import { useOpenProfile } from './useOpenProfile';

/** A selectable member, whose selection `MemberSelectionStore` holds. The avatar opens the profile. */
export const UserRender = observer(function UserRender({ item }: { item: MemberModel }) {
  const openProfile = useOpenProfile();
  // The functions are taken off the store and called on their own, so they must not depend on
  // `this`.
  const { isSingle, isSelected, selectMember } = useStores().memberSelectionStore;
  const { adaptiveSolutionColor } = useCurrentSolution();
  return (
    <MemberRow
      member={item}
      mark={isSingle ? 'radio' : 'checkbox'}
      isSelected={isSelected(item.id)}
      color={adaptiveSolutionColor}
      onPress={() => selectMember(item, !isSelected(item.id))}
      onAvatarPress={() => openProfile(item.id)}
    />
  );
});
