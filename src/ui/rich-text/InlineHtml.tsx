import { parseDocument } from 'htmlparser2';
import { useMemo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { SmallFont } from '../theme/typography';

type HtmlNode = ReturnType<typeof parseDocument>['children'][number];

interface Run {
  text: string;
  style: StyleProp<TextStyle>;
}

type Props = {
  /** Untrusted HTML from members: only its text and basic text styles are rendered. */
  html: string;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
  /** Styles by CSS class name. */
  classStyles?: Readonly<Record<string, TextStyle | undefined>>;
  /** The style of mentioned members and teams. */
  mentionStyle?: TextStyle;
};

const bold: TextStyle = { fontWeight: '700' };
const italic: TextStyle = { fontStyle: 'italic' };
const underline: TextStyle = { textDecorationLine: 'underline' };
const struck: TextStyle = { textDecorationLine: 'line-through' };

const { fit } = StyleSheet.create({ fit: { flexShrink: 1 } });

const tagStyles: Readonly<Record<string, TextStyle | undefined>> = {
  b: bold,
  strong: bold,
  h1: bold,
  h2: bold,
  h3: bold,
  i: italic,
  em: italic,
  u: underline,
  a: underline,
  s: struck,
  del: struck,
  strike: struck,
};

const blocks = new Set('p div br li ul ol tr table blockquote pre h1 h2 h3 h4 h5 h6 hr'.split(' '));

/** The bullet or number of a list item. */
function getListMark({ parent, prev }: HtmlNode): string {
  if (parent?.type !== 'tag' || parent.name !== 'ol') return '•  ';
  let number = 1;
  for (let node = prev; node; node = node.prev) if (node.type === 'tag') number++;
  return `${number}.  `;
}

function readRuns(html: string, classStyles: Props['classStyles'], mentionStyle?: TextStyle): Run[] {
  const runs: Run[] = [];
  const breakLine = () => {
    if (runs.length > 0 && runs.at(-1)?.text !== '\n') runs.push({ text: '\n', style: null });
  };
  const read = (nodes: readonly HtmlNode[], style: StyleProp<TextStyle>) => {
    for (const node of nodes) {
      if (node.type === 'text') {
        const text = node.data.replaceAll(/\s+/g, ' ');
        const isAtStart = runs.length === 0 || runs.at(-1)?.text === '\n';
        if (text && !(isAtStart && text === ' ')) runs.push({ text, style });
      } else if (node.type === 'tag') {
        if (blocks.has(node.name)) breakLine();
        if (node.name === 'li') runs.push({ text: getListMark(node), style });
        const ownStyles = (node.attribs.class ?? '').split(' ').map((name) => classStyles?.[name]);
        const tagStyle = node.attribs['mention-id'] ? mentionStyle : tagStyles[node.name];
        read(node.children, [style, tagStyle, ...ownStyles]);
        if (blocks.has(node.name)) breakLine();
      }
    }
  };
  read(parseDocument(html).children, null);
  if (runs.at(-1)?.text === '\n') runs.pop();
  return runs;
}

/** Renders a piece of HTML as text components: never as markup, so nothing in it can run or load. */
export function InlineHtml({ html, numberOfLines, style, classStyles, mentionStyle }: Props) {
  const runs = useMemo(() => readRuns(html, classStyles, mentionStyle), [html, classStyles, mentionStyle]);
  return (
    <SmallFont numberOfLines={numberOfLines} style={[fit, style]}>
      {runs.map((run, index) => (
        <Text key={index} style={run.style}>
          {run.text === '\n' && numberOfLines === 1 ? ' ' : run.text}
        </Text>
      ))}
    </SmallFont>
  );
}
