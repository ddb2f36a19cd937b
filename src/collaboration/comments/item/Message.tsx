/*
 * Chooses between two ways to show a message: a plain document becomes HTML for text components,
 * and any other goes to KavroDoc as a whole.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { isPlainDocument } from '@/ui/kavro-doc/documentContent';
import { exportHtml } from '@/ui/kavro-doc/exportHtml';
import { KavroDoc } from '@/ui/kavro-doc/KavroDoc';
import { InlineHtml } from '@/ui/rich-text/InlineHtml';
import { makeStyles } from '@/ui/theme/makeStyles';

const useStyles = makeStyles(({ colors, accents }) => ({
  block: { marginTop: 8 },
  text: { fontSize: 16, lineHeight: 22, fontWeight: '400', color: colors.texts.inputText },
  mention: { fontWeight: '600', color: accents.link },
}));

/**
 * The text of a comment. The document page costs half a second and a web view, so it only shows what text components
 * cannot.
 */
export const Message = observer(function Message({ message }: { message: KavroDocValue }) {
  const styles = useStyles();
  const { data, html } = message;
  if (!isPlainDocument(data)) {
    return (
      <View style={styles.block}>
        <KavroDoc value={message} enableMentions ignoreHorizontalPadding />
      </View>
    );
  }
  // The document comes first, because sendChanges sends edits with an empty html. The stored html
  // serves only if the document has no content; an empty list of content still counts as a
  // document.
  return (
    <View style={styles.block}>
      <InlineHtml
        html={data?.content ? exportHtml(data) : html}
        style={styles.text}
        mentionStyle={styles.mention}
      />
    </View>
  );
});
