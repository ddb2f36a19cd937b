import { type TextStyle, View } from 'react-native';
import { ContentType } from '@/model/fields/ContentType';
import type { KavroDocNode } from '@/model/fields/KavroDocValue';
import { hasContent, partsOf } from '@/ui/kavro-doc/documentContent';
import { exportHtml } from '@/ui/kavro-doc/exportHtml';
import { InlineHtml } from '@/ui/rich-text/InlineHtml';
import { makeStyles } from '@/ui/theme/makeStyles';
import { textStyle } from '@/ui/theme/textStyle';
import { lightTheme } from '@/ui/theme/Theme';

interface Props {
  /** See `isPlainDocument`. */
  document: KavroDocNode;
  /** Whether the text is white. */
  isDarkTheme: boolean;
}

const useStyles = makeStyles(({ colors, text }) => ({
  blocks: { flexShrink: 1, gap: 8 },
  // The ground does not follow the theme, so neither do the colours.
  text: {
    fontSize: text.medium.size,
    lineHeight: text.medium.lineHeight,
    fontWeight: '400',
    color: colors.texts.darkBlue,
  },
  white: { color: colors.main.light },
  mention: { fontWeight: '600', color: lightTheme.accents.link },
  whiteMention: { fontWeight: '600' },
  list: { gap: 4 },
  item: { flexDirection: 'row', gap: 8 },
  mark: { minWidth: 16, textAlign: 'right' },
}));

const headingSteps = [textStyle.extraLarge, textStyle.large, textStyle.normal] as const;

function getHeadingStyle({ type, attrs }: KavroDocNode): TextStyle | undefined {
  if (type !== ContentType.Heading) return undefined;
  const { size, lineHeight } = headingSteps[(Number(attrs?.level) || 1) - 1] ?? textStyle.medium;
  return { fontFamily: textStyle.family.bold, fontWeight: '700', fontSize: size, lineHeight };
}

const alignments: readonly unknown[] = ['left', 'center', 'right', 'justify'];

function getAlignment({ attrs }: KavroDocNode): TextStyle | undefined {
  const textAlign = attrs?.textAlign;
  return alignments.includes(textAlign) ? { textAlign: textAlign as TextStyle['textAlign'] } : undefined;
}

/** Renders a document of texts and lists without the document page, which costs a web view and half a second. */
export function PlainDocument({ document, isDarkTheme }: Props) {
  const styles = useStyles();
  const blocks = partsOf(document.content);
  return (
    <View style={styles.blocks}>
      {blocks.map((block, index) =>
        block.type === ContentType.BulletList || block.type === ContentType.OrderedList ? (
          <List key={index} list={block} isDarkTheme={isDarkTheme} />
        ) : (
          <InlineHtml
            key={index}
            // An empty paragraph is a blank line.
            html={hasContent(block) ? exportHtml(block) : '\u00a0'}
            style={[styles.text, isDarkTheme && styles.white, getHeadingStyle(block), getAlignment(block)]}
            mentionStyle={isDarkTheme ? styles.whiteMention : styles.mention}
          />
        ),
      )}
    </View>
  );
}

function List({ list, isDarkTheme }: { list: KavroDocNode; isDarkTheme: boolean }) {
  const styles = useStyles();
  return (
    <View style={styles.list}>
      {partsOf(list.content).map((item, index) => (
        <View key={index} style={styles.item}>
          <InlineHtml
            html={list.type === ContentType.OrderedList ? `${index + 1}.` : '•'}
            style={[styles.text, isDarkTheme && styles.white, styles.mark]}
          />
          <PlainDocument document={item} isDarkTheme={isDarkTheme} />
        </View>
      ))}
    </View>
  );
}
