/*
 * Shows a sample sentence in mixed text styles above the setting that makes a document field
 * required. The sentence is put together from separately translated words, so that one can be bold
 * and another italic.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';

const useStyles = makeStyles(({ colors }) => ({
  box: { justifyContent: 'center', paddingVertical: 12 },
  text: { textAlign: 'center', color: colors.texts.labelGray },
  bold: { fontWeight: '700', color: colors.texts.labelGray },
  italic: { fontStyle: 'italic', color: colors.texts.labelGray },
}));

export function KavroDocSettings() {
  const styles = useStyles();
  const { t } = useTranslation();
  // Completes the key of one word: 'or' gives 'kavro-doc.settings.display-format.or'. The spaces
  // between words are written inside the template strings below, since JSX drops whitespace that
  // contains a line break.
  const text = (name: string) => t(`kavro-doc.settings.display-format.${name}`);
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={styles.box}>
        <MediumFont style={styles.text}>
          {`${text('display')} `}
          <MediumFont style={styles.bold}>{text('paragraphs')}</MediumFont>
          {` ${text('or')} `}
          <MediumFont style={styles.italic}>{text('styled')}</MediumFont>
          {` ${text('text')} 😃`}
        </MediumFont>
      </DisplayFormatBox>
      <RequiredSetting />
    </SettingsWrapper>
  );
}
