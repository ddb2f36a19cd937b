/*
 * Shows a menu with two entries, one opening the sheet for inviting people and one the sheet for
 * adding a team. Both sheets are rendered inside the menu's wrapper, so the menu stays open
 * beneath them. Once a team is created, both layers are closed before the caller is told.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { useModalState } from '@/ui/hooks/useModalState';
import { icon, line } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { InviteMember } from '../invite/InviteMember';
import { AddTeamModal } from '../teams/AddTeamModal';

/**
 * The figure both icons begin with; each adds its own strokes after it, a plus or the outline of a
 * second person.
 */
const person = 'M9 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM2 20a7 7 0 0 1 14 0';
const InviteIcon = icon('InviteIcon', line(`${person}M19 8v6M16 11h6`, 1.8));
const TeamIcon = icon('TeamIcon', line(`${person}M16 4.5a4 4 0 0 1 0 7M18.5 14.5A7 7 0 0 1 22 20`, 1.8));

const useStyles = makeStyles(() => ({ list: { paddingVertical: 8, paddingHorizontal: 16 } }));

type Props = {
  isModalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  /** Called when a team was made and the sheets have closed. */
  onTeamCreated: () => void;
};

/** The menu that invites people or makes a team. */
export function SelectInviteMemberTypeModal({ isModalVisible, setModalVisible, onTeamCreated }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // The sheets have flags of their own, apart from the menu's visibility, which belongs to the
  // caller.
  const [isInviting, setIsInviting] = useModalState(false);
  const [isAddingTeam, setIsAddingTeam] = useModalState(false);
  const close = () => setModalVisible(false);
  return (
    <ModalWrapper isVisible={isModalVisible} onClose={close} isDefaultPaddings={false}>
      <ModalHeader
        hasTopBar
        title={t('member-directory.format-modal-title')}
        headerColor={Colors.bBlue}
        rightComponent="done"
        onCancel={close}
        onClose={close}
      />
      <HeaderDivider />
      <View style={styles.list}>
        <ActionListItem
          item={{
            title: t('member-directory.invite-members'),
            icon: <InviteIcon />,
            onPress: () => setIsInviting(true),
          }}
        />
        <ActionListItem
          item={{
            title: t('member-directory.add-team'),
            icon: <TeamIcon />,
            onPress: () => setIsAddingTeam(true),
          }}
        />
      </View>
      <InviteMember isVisible={isInviting} setIsVisible={setIsInviting} />
      <AddTeamModal
        isVisible={isAddingTeam}
        setVisible={setIsAddingTeam}
        onCreated={() => {
          // close() does not touch this flag, so without this line the team sheet would still be
          // set to show when the menu is next opened. The caller comes last, since it may navigate
          // away.
          setIsAddingTeam(false);
          close();
          onTeamCreated();
        }}
      />
    </ModalWrapper>
  );
}
