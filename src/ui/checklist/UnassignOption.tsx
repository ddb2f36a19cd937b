/*
 * Shows an item's assignee, or a placeholder where one may be added, and opens the member list on
 * a press. The list gets no selection through its props, so the current assignee is put into the
 * shared selection store before it opens. Choosing and clearing both report a value and close the
 * list; closing it reports nothing.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { useStores } from '@/stores/useStores';
import { useUserField } from '@/stores/useUserField';
import { getInitials } from '@/utils/text';
import { Touchable } from '../buttons/Touchable';
import { useKeptState } from '../hooks/useKeptState';
import { AvatarSize } from '../members/AvatarSize';
import { Member } from '../members/Member';
import { Members } from '../members/Members';
import { makeStyles } from '../theme/makeStyles';
import { OptionPlaceholder } from './OptionPlaceholder';

/**
 * `isOffered` matters only without an assignee, since one that is set is shown anyway. Without
 * `onChange` the button does not open the list. A null passed to it removes the assignee.
 */
type Props = {
  itemId: string;
  /** A member's id. */
  assignee: string | null;
  isOffered: boolean;
  onChange?: (assignee: string | null) => void;
};

const useStyles = makeStyles(() => ({ button: { minHeight: 36, justifyContent: 'center' } }));

export const UnassignOption = observer(function UnassignOption({
  itemId,
  assignee,
  isOffered,
  onChange,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { memberSelectionStore } = useStores();
  // The key contains the item's id, so that opening the list for one item does not open it for
  // another.
  const [isChoosing, setIsChoosing] = useKeptState(`is assigning ${itemId}`, () => false);

  // Both store values are set before the list is shown. The store is shared, so without this the
  // list could start with the selection made for another item, or allow several members where an
  // item holds one id.
  const open = () => {
    memberSelectionStore.setUserFieldEntriesAllowed(UserFieldEntriesAllowed.single);
    memberSelectionStore.setSelectedUserFieldValues(assignee ? [assignee] : []);
    setIsChoosing(true);
  };
  // An empty id from the list is turned into null by the caller, so `onChange` gets either a real
  // id or null.
  const choose = (memberId: string | null) => {
    onChange?.(memberId);
    setIsChoosing(false);
  };
  return (
    <>
      {assignee || isOffered ? (
        <Touchable testID="unassign-button" onPress={onChange && open} style={styles.button}>
          {assignee ? (
            <Assignee memberId={assignee} />
          ) : (
            <OptionPlaceholder
              testID="unassign-member-placeholder"
              kind="person"
              title={t('field-types.checklist.edit.add-assigned-to')}
            />
          )}
        </Touchable>
      ) : null}
      <Members
        title={t('user-field.modal.title')}
        leftComponent="clear"
        isVisible={isChoosing}
        onDone={(memberId) => choose(memberId || null)}
        onClear={() => choose(null)}
        onClose={() => setIsChoosing(false)}
      />
    </>
  );
});

/**
 * A member that cannot be found leaves both names undefined instead of making the render fail.
 */
const Assignee = observer(function Assignee({ memberId }: { memberId: string }) {
  const { first_name: firstName, last_name: lastName } = useUserField().getMember(memberId)?.fullName ?? {};
  const { profileImage } = useUserField().getMemberData(memberId);
  return (
    <View testID="unassign-member-wrapper">
      <Member
        onGrid
        shouldShowName
        hasContainerBorder
        avatarSize={AvatarSize.m}
        profileImage={profileImage}
        initials={getInitials(firstName, lastName)}
        firstName={firstName}
        lastName={lastName}
      />
    </View>
  );
});
