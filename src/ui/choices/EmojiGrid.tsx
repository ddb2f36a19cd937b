/*
 * Shows a searchable grid of emojis by category, with tabs that jump to the title of a category
 * within one list. The search text and the column count are turned into a flat array of title rows
 * and emoji rows, along with the index at which each found category begins. The tabs scroll by
 * those indexes, and the list turns an index into an offset through the fixed row height. The
 * search text and the marked tab are state of the grid, while a pressed emoji goes straight to the
 * caller.
 */
import { useMemo, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import * as emojis from 'rn-emoji-keyboard';
import { useTranslation } from '@/i18n/useTranslation';
import { isEnglish } from '@/i18n/writing';
import { createMatcher } from '@/utils/search';
import { Touchable } from '../buttons/Touchable';
import { useIsTablet } from '../hooks/useIsTablet';
import { SearchInput } from '../inputs/SearchInput';
import { COMPACT_FONT_SCALE } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont, Typography } from '../theme/typography';

export type EmojiGridProps = { primaryBorderColor: string; onEmojiSelected: (emoji: string) => void };

type Emoji = emojis.EmojisByCategory['data'][number];
type Category = emojis.EmojisByCategory['title'];
/**
 * The list tells the two kinds of row apart by the presence of the title key, so a row of emojis
 * must not carry one.
 */
type Row = { title: Category } | { emojis: readonly Emoji[] };

/**
 * Both the slicing into rows and the width of a cell depend on this count: 10 columns make cells
 * of 10%, 8 make cells of 12.5%. If the two used different counts, rows would overflow or leave a
 * gap.
 */
const columnsFor = (isTablet: boolean) => (isTablet ? 10 : 8);
/**
 * Title rows and emoji rows must both have this height, because the list computes offsets from it
 * instead of measuring: row 5 starts at 5 * 44 = 220. A row of another height would make the tabs
 * scroll to the wrong place.
 */
const ROW_HEIGHT = 44;

const useStyles = makeStyles(({ colors, isLightTheme, isTablet }) => ({
  frame: { flex: 1, width: '100%', backgroundColor: colors.materialColorPalette.colorBackground },
  tabs: { flexDirection: 'row' },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: ROW_HEIGHT,
    borderBottomWidth: 2,
    borderBottomColor: colors.materialColorPalette.colorSurface,
  },
  search: { padding: 8 },
  list: { flex: 1 },
  title: {
    height: ROW_HEIGHT,
    padding: 8,
    paddingTop: 18,
    color: isLightTheme ? colors.texts.labelGray : colors.materialColorPalette.colorOnBackground,
  },
  row: { flexDirection: 'row', height: ROW_HEIGHT },
  emoji: {
    width: `${100 / columnsFor(isTablet)}%`,
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));

/** The emojis under the titles of their categories, as many in a row as there are columns. */
function createRows(search: string, columns: number) {
  const matches = createMatcher(search);
  const rows: Row[] = [];
  // Holds the index of each title in rows. A category without matches gets no entry, and that is
  // what disables its tab.
  const starts = new Map<Category, number>();
  for (const { title, data } of emojis.emojisByCategory) {
    // Keywords may be absent; without the default, spreading undefined into the call would throw.
    const found = data.filter(({ name, keywords = [] }) => matches(name, ...keywords));
    if (found.length === 0) continue;
    // Has to come before the title is pushed, while the length of rows is still the index that the
    // title will get.
    starts.set(title, rows.length);
    rows.push({ title });
    // The last row may be shorter: 20 emojis in 8 columns give rows of 8, 8 and 4.
    for (let start = 0; start < found.length; start += columns)
      rows.push({ emojis: found.slice(start, start + columns) });
  }
  return { rows, starts };
}

export function EmojiGrid({ primaryBorderColor, onEmojiSelected }: EmojiGridProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const columns = columnsFor(useIsTablet());
  const list = useRef<FlatList<Row>>(null);
  const [search, setSearch] = useState('');
  // The category marked in the tabs. It changes when a tab is pressed, not when the list is
  // scrolled by hand.
  const [category, setCategory] = useState<Category>('smileys_emotion');
  const nameOf = (title: Category) => t(`appearance.emoji-categories.${title}`);
  // Pressing a tab renders the grid again, but filters nothing, since neither the search nor the
  // column count has changed.
  const { rows, starts } = useMemo(() => createRows(search, columns), [search, columns]);

  return (
    <View style={styles.frame}>
      <View role="tablist" style={styles.tabs}>
        {emojis.emojisByCategory.map(({ title, data }) => (
          <Touchable
            key={title}
            accessibilityRole="tab"
            accessibilityLabel={nameOf(title)}
            aria-selected={title === category}
            disabled={!starts.has(title)}
            onPress={() => {
              setCategory(title);
              // The jump can reach rows that are not drawn yet because the list has getItemLayout.
              // The fallback to 0 is there for the type: a tab without an entry in starts is
              // disabled.
              list.current?.scrollToIndex({ index: starts.get(title) ?? 0, animated: false });
            }}
            style={[styles.tab, title === category && { borderBottomColor: primaryBorderColor }]}
          >
            <Typography maxFontSizeMultiplier={1} style={{ fontSize: 18 }}>
              {data[0]?.emoji}
            </Typography>
          </Touchable>
        ))}
      </View>
      <View style={styles.search}>
        <SearchInput value={search} onInputChange={setSearch} placeholder={t('common.search')} />
      </View>
      <FlatList
        ref={list}
        style={styles.list}
        data={rows}
        keyExtractor={(_, index) => String(index)}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) =>
          'title' in item ? (
            <SmallFont
              accessibilityRole="header"
              maxFontSizeMultiplier={COMPACT_FONT_SCALE}
              style={styles.title}
            >
              {nameOf(item.title)}
            </SmallFont>
          ) : (
            <View style={styles.row}>
              {item.emojis.map(({ emoji, name }) => (
                <Touchable
                  key={emoji}
                  // The names are English: in other languages, screen readers have their own for the character.
                  accessibilityLabel={isEnglish() ? name : emoji}
                  onPress={() => onEmojiSelected(emoji)}
                  style={styles.emoji}
                >
                  <Typography maxFontSizeMultiplier={1} style={{ fontSize: 26 }}>
                    {emoji}
                  </Typography>
                </Touchable>
              ))}
            </View>
          )
        }
      />
    </View>
  );
}
