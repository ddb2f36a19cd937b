/*
 * Shows the invitation sheet and puts its form together: address inputs, two pickers, the send
 * button and the captcha. InviteMember deals with visibility only, while Invitation gets the form
 * from useInvitation and hands its `control` to the fields, which read and write their values
 * through it. Pressing the button validates the fields first, and only then does the hook check
 * the addresses, ask the captcha for a token and send.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { AppButton } from '@/ui/buttons/AppButton';
import { HCaptcha, useHCaptchaImperativeRef } from '@/ui/captcha/HCaptcha';
import { LoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { HeaderDivider } from '@/ui/lists/dividers';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { EmailField } from './EmailField';
import { InviteMemberPicker } from './InviteMemberPicker';
import { useInvitation } from './useInvitation';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** Uses the theme's primary colour instead of the solution's. */
  isCalledFromModals?: boolean;
};

const useStyles = makeStyles(() => ({
  list: { flex: 1 },
  content: { padding: 16, gap: 24 },
  footer: { paddingTop: 12, paddingHorizontal: 16 },
}));

/** The sheet that invites people to the workspace by e-mail. */
export function InviteMember({ isVisible, setIsVisible, isCalledFromModals = false }: Props) {
  // Shared by the sheet, the header's cancel and a completed submission. It only asks the parent,
  // which owns the flag.
  const close = () => setIsVisible(false);
  return (
    <FormSheetModal testID="invite-member" isVisible={isVisible} closeOnSwipe={false} onClose={close}>
      {/* Mounted with the sheet, so that each invitation starts with an empty form. */}
      <Invitation onClose={close} hasPrimaryColor={isCalledFromModals} />
    </FormSheetModal>
  );
}

type InvitationProps = { onClose: () => void; hasPrimaryColor: boolean };

const Invitation = observer(function Invitation({ onClose, hasPrimaryColor }: InvitationProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  // The footer's bottom padding is the larger of this inset and 16: an inset of 34 gives 34, and 0
  // gives 16.
  const { bottom } = useSafeAreaInsets();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const color = hasPrimaryColor ? theme.colors.main.primary : adaptiveSolutionColor;
  // The hook and the HCaptcha element below share this ref. Submitting calls `getToken` on it, so
  // the element has to be mounted together with the form.
  const captcha = useHCaptchaImperativeRef();
  // `onClose` runs after the member list has been reloaded. A validation message, an address that
  // is already a member or a failed request leaves the sheet open, so the entries can be corrected
  // and sent again.
  const { form, submit } = useInvitation(captcha, onClose);
  const { control } = form;
  return (
    <LoadingIndicator>
      <ModalHeader
        title={t('invite-new-members.modal-title')}
        headerColor={color}
        rightComponent="none"
        onCancel={onClose}
      />
      <HeaderDivider />
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <EmailField control={control} color={color} />
        <InviteMemberPicker control={control} kind="role" color={color} />
        <InviteMemberPicker control={control} kind="type" color={color} />
      </KeyboardScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(bottom, 16) }]}>
        <AppButton title={t('user-profile.account-info.placeholder.send-invite')} onPress={submit} />
      </View>
      <HCaptcha HCaptchaImperativeRef={captcha} />
    </LoadingIndicator>
  );
});
