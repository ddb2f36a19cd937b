/*
 * Shows questions and answers in a grid of tiles. The display setting picks one of two item
 * components for the whole widget: one shows the question with its answer below, the other a
 * bordered box whose header opens and closes the answer. Both hand the answer to WidgetDocument.
 * Whether a box is open is known only to that box.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { lightTheme } from '@/ui/theme/Theme';
import { MediumBoldFont } from '@/ui/theme/typography';
import { Tile, TileGrid } from '../../TileGrid';
import { WidgetDocument } from '../../WidgetDocument';
import type { WidgetProps } from '../../WidgetProps';

type Item = WidgetOf<'faq-widget'>['params']['items'][number];

// The frame is white in both themes.
const { container, icon } = lightTheme.colors;

/**
 * The question takes the room that the arrow leaves and wraps within it. The arrow points down
 * while closed and is turned by 180 degrees when open.
 */
const useStyles = makeStyles(({ colors }) => ({
  item: { gap: 8, paddingBottom: 8 },
  question: { color: colors.texts.darkBlue },
  box: { borderWidth: 1, borderRadius: 8, borderColor: container.pillBackground },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 11,
    paddingHorizontal: 20,
    paddingBottom: 12,
  },
  fill: { flex: 1, minWidth: 0 },
  openMark: { transform: [{ rotate: '180deg' }] },
  answer: { paddingHorizontal: 20, paddingBottom: 12 },
  loader: { height: 25 },
}));

/** Questions with their answers, as a list or an accordion. */
export function FaqWidget({ widget }: WidgetProps<WidgetOf<'faq-widget'>>) {
  const { display, items, layout } = widget.params;
  const isAccordion = display === 'accordion';
  // Any display other than "accordion" falls back to the list. The two are different component
  // types, so a change of display mounts the items anew and forgets which were open.
  const FaqItem = isAccordion ? CollapsibleItem : ListItem;
  return (
    // Texts without a border need more room between them.
    <TileGrid columnGap={isAccordion ? undefined : 20}>
      {items.map((item, index) => (
        <Tile key={index} layout={layout}>
          <FaqItem {...item} />
        </Tile>
      ))}
    </TileGrid>
  );
}

function ListItem({ question, answer }: Item) {
  const styles = useStyles();
  return (
    <View style={styles.item}>
      <MediumBoldFont style={styles.question}>{question}</MediumBoldFont>
      <WidgetDocument document={answer} />
    </View>
  );
}

/**
 * Each item has its own state and starts closed, so several answers can be open at once and
 * opening one does not close another.
 */
function CollapsibleItem({ question, answer }: Item) {
  const styles = useStyles();
  const [isOpen, setIsOpen] = useState(false);
  // A closed answer is not mounted at all. This avoids building every document up front, but an
  // answer is built anew each time its box is opened.
  return (
    <View style={styles.box}>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.header}>
        <MediumBoldFont style={[styles.question, styles.fill]}>{question}</MediumBoldFont>
        <View style={isOpen && styles.openMark}>
          <ArrowDownSmallIcon fill={icon.regentGray} />
        </View>
      </Touchable>
      {isOpen ? (
        <View style={styles.answer}>
          <WidgetDocument document={answer} CustomWebViewLoader={BlankLoader} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * An empty view that holds a height of 25 as the loader of an answer. It is declared outside the
 * item so that its identity stays the same between renders; a component created inside would be
 * mounted again each time.
 */
function BlankLoader() {
  return <View style={useStyles().loader} />;
}
