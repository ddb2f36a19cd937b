/*
 * Shows the help text of a stored field with a count of its characters, or only a banner while the
 * field is new. Nothing is edited here: pressing the text tells the user where that is done, in
 * the same words as the banner. The count comes from the exported HTML of the document without its
 * tags, and it also decides whether the text or a placeholder appears.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { replaceTags } from '@/platform/rich-text/replaceTags';
import { tell } from '@/ui/feedback/tell';
import { InfoCircle } from '@/ui/icons/icons';
import { getHtml } from '@/ui/kavro-doc/exportHtml';
import { HelpText } from '@/ui/rich-text/HelpText';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { useFieldHook } from '../useFieldHook';

/**
 * Only colours the counter: 700 characters stay grey, 701 turn red, and the text is shown in full
 * either way.
 */
const MAX_LENGTH = 700;

const useStyles = makeStyles(({ colors, accents, isLightTheme }) => ({
  empty: { color: colors.texts.labelGray },
  length: { marginTop: 4, textAlign: 'right', color: colors.texts.mediumGray },
  tooLong: { color: accents.error },
  banner: {
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderRadius: 12,
    backgroundColor: isLightTheme ? Colors.dwYellow : Colors.dwYellowDark,
  },
  bannerText: { textAlign: 'center' },
}));

/** The text without tags; other character references stay as written, and count as such. */
const clearValueFromHTMLTags = (html: string) => replaceTags(html.replaceAll('&nbsp;', ' '), '');

/** Shows the field's help text, which can only be written in the web app. */
export const HelpTextTab = observer(function HelpTextTab() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { fieldType, isModifyField } = useFieldHook();
  const editElsewhere = t('field-types.help-text.edit-rte');
  // The hooks stand above this return, so that they run in the same order for new and stored
  // fields.
  if (!isModifyField) {
    return (
      <SettingsWrapper>
        <View style={styles.banner}>
          <InfoCircle size={20} fill={Colors.dYellow} />
          <MediumFont style={styles.bannerText}>{editElsewhere}</MediumFont>
        </View>
      </SettingsWrapper>
    );
  }
  const helpDoc = fieldType.params?.help_doc;
  // Counts what is left once the tags are out. `<p>a&nbsp;b</p>` becomes `a b` and counts 3, while
  // `&amp;` counts 5. A document of empty paragraphs has markup but a length of 0, and so gets the
  // placeholder.
  const { length } = clearValueFromHTMLTags(getHtml(helpDoc));
  return (
    <SettingsWrapper>
      <Label mb={3}>{t('field-types.help-text.label')}</Label>
      <Pressable testID="help-text" accessibilityRole="button" onPress={() => tell('', editElsewhere)}>
        {length > 0 ? (
          <HelpText value={helpDoc} />
        ) : (
          <MediumFont style={styles.empty}>{t('field-types.help-text.placeholder')}</MediumFont>
        )}
      </Pressable>
      <ExtraSmallFont style={[styles.length, length > MAX_LENGTH && styles.tooLong]}>
        {`${length} ${t('common.of')} ${MAX_LENGTH}`}
      </ExtraSmallFont>
    </SettingsWrapper>
  );
});
