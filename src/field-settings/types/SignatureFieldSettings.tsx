/*
 * Shows the settings of a signature field: a preview of the current member's name in a handwriting
 * font, and the required switch. The name comes from the member store, and the observer renders
 * the preview again when it changes.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont } from '@/ui/theme/typography';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';

const useStyles = makeStyles(({ colors }) => ({
  box: { justifyContent: 'center' },
  name: { fontFamily: 'SignatureHandwriting', letterSpacing: -0.7, color: colors.texts.regular },
}));

export const SignatureFieldSettings = observer(function SignatureFieldSettings() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { user } = useStores().memberStore;
  // Missing names turn into empty text instead of the word undefined. The space between them
  // stays, so a member with just a last name gets a leading space.
  return (
    <SettingsWrapper>
      <DisplayFormatBox label={t('field-types.signature.settings.format')} style={styles.box}>
        <LargeFont style={styles.name}>{`${user?.firstName ?? ''} ${user?.lastName ?? ''}`}</LargeFont>
      </DisplayFormatBox>
      <RequiredSetting />
    </SettingsWrapper>
  );
});
