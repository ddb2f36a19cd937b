import { observer } from 'mobx-react-lite';
import { openVerifiedUrl } from '@/api/openVerifiedUrl';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { CopyLinkIcon, UserProfileEmailIcon } from '@/ui/icons/icons';
import { useUserProfilePreview } from '@/ui/members/useUserProfilePreview';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useTheme } from '@/ui/theme/useTheme';

/** The button that writes an e-mail to the address. */
export const MailTo = observer(function MailTo({ email }: { email: string }) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { sendEmail } = useUserProfilePreview();
  if (!email) return null;
  return (
    <Touchable
      testID="mail-to-button"
      accessibilityLabel={t('accessibility.write-mail', { address: email })}
      hitSlop={12}
      onPress={() => sendEmail(email)}
    >
      <UserProfileEmailIcon size={20} fill={adaptiveSolutionColor} />
    </Touchable>
  );
});

type LinkToProps = { url: string; disabled?: boolean; color?: string };

/** The button that opens a URL: in the app if it belongs to the platform, otherwise in the browser. */
export function LinkTo({ url, disabled = false, color }: LinkToProps) {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable
      testID="link-to-button"
      accessibilityRole="link"
      accessibilityLabel={t('accessibility.open-link', { address: url })}
      disabled={disabled}
      hitSlop={12}
      onPress={() => openVerifiedUrl(url)}
    >
      <CopyLinkIcon size={20} fill={color ?? colors.icon.regentGray} />
    </Touchable>
  );
}
