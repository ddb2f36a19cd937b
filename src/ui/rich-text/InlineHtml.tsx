import { Fragment, type ReactNode, useMemo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { openLink } from '@/api/openLink';
import { SmallFont } from '../theme/typography';
import { type ClassStyles, type Picture, readHtml, type TextRun } from './readHtml';

type Props = {
  /** Untrusted HTML from members: only its text, basic text styles, lists and highlights are rendered. */
  html: string;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
  classStyles?: ClassStyles;
  /** The style of mentioned members and teams. */
  mentionStyle?: TextStyle;
  /** Whether links can be pressed. In lists, a press on a link belongs to its row. */
  hasLinks?: boolean;
  /** Rendered in place of each picture, on a line of its own. Without it, pictures are left out. */
  renderPicture?: (address: string, size: Pick<Picture, 'width' | 'height'>) => ReactNode;
};

const { fit } = StyleSheet.create({ fit: { flexShrink: 1 } });

/** Groups the texts between two pictures. */
function splitAtPictures(parts: readonly (TextRun | Picture)[]): (TextRun[] | Picture)[] {
  const groups: (TextRun[] | Picture)[] = [];
  let texts: TextRun[] | undefined;
  for (const part of parts) {
    if ('address' in part) {
      // The picture ends the line already.
      if (texts?.at(-1)?.text === '\n') texts.pop();
      groups.push(part);
      texts = undefined;
    } else if (texts) texts.push(part);
    else if (part.text !== '\n') groups.push((texts = [part]));
  }
  return groups;
}

const toLink = (link: string | undefined) =>
  link && ({ accessibilityRole: 'link', onPress: () => void openLink(link) } as const);

/** Renders a piece of HTML as text components: never as markup, so nothing in it can run or load. */
export function InlineHtml({
  html,
  numberOfLines,
  style,
  classStyles,
  mentionStyle,
  hasLinks = false,
  renderPicture,
}: Props) {
  const hasPictures = renderPicture !== undefined;
  const parts = useMemo(
    () => readHtml(html, { classStyles, mentionStyle, hasPictures }),
    [html, classStyles, mentionStyle, hasPictures],
  );
  const renderTexts = (runs: readonly TextRun[]) => (
    <SmallFont numberOfLines={numberOfLines} style={[fit, style]}>
      {runs.map((run, index) => (
        <Text key={index} {...(hasLinks && toLink(run.link))} style={run.style}>
          {run.text === '\n' && numberOfLines === 1 ? ' ' : run.text}
        </Text>
      ))}
    </SmallFont>
  );

  if (!renderPicture || !parts.some((part) => 'address' in part)) {
    return renderTexts(parts.filter((part) => 'text' in part));
  }
  return (
    <View style={fit}>
      {splitAtPictures(parts).map((group, index) => (
        <Fragment key={index}>
          {Array.isArray(group) ? renderTexts(group) : renderPicture(group.address, group)}
        </Fragment>
      ))}
    </View>
  );
}
