import { View } from 'react-native';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { getHtml } from '../kavro-doc/exportHtml';
import { getTree } from '../kavro-doc/importText';
import { isKavroDocEmpty } from '../kavro-doc/kavroDocs';
import { RichTextBuilder } from '../kavro-doc/mobileHtml';
import { makeStyles } from '../theme/makeStyles';
import { HelpPicture } from './HelpPicture';
import { InlineHtml } from './InlineHtml';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  frame: { marginBottom: 6 },
  text: { fontWeight: '400', color: isLightTheme ? colors.main.dark : colors.main.light },
}));

/** The help text of a field. */
export function HelpText({ value }: { value: KavroDocValue | null | undefined }) {
  const styles = useStyles();
  const html = getHtml(value);
  if (!value || !html || isKavroDocEmpty(getTree(value))) return null;
  return (
    <View style={styles.frame}>
      <InlineHtml
        html={RichTextBuilder.convertKavroDocHTML(html)}
        style={styles.text}
        hasLinks
        renderPicture={(address, size) => <HelpPicture address={address} {...size} />}
      />
    </View>
  );
}
