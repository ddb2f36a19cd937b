/*
 * Shows the tabs of the personal form as a scrolling strip, next to a button that opens the same
 * tabs as a list. The selected index belongs to the parent; strip and list both report a choice
 * through `onSelect` and are drawn from `personalTabs`, so an index means the same tab in both.
 * When the selection changes, an effect uses the measured tab positions to scroll the strip to it.
 * Only the open state of the list is kept here.
 */
import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { useModalState } from '@/ui/hooks/useModalState';
import { MenuIcon } from '@/ui/icons/icons';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { getTabTitle, personalTabs } from './personalTabs';

/** How much of the tab before the selected one stays in sight. */
const TAB_PEEK = 48;

/**
 * `selected` is an index into `personalTabs`, as is the argument of `onSelect`.
 */
type Props = { selected: number; onSelect: (index: number) => void };

/**
 * Each tab has a transparent bottom border, so selecting one changes only its colour and does not
 * shift the text. On a tablet the strip's content grows to the full width, which gives the `flex:
 * 1` tabs room to share.
 */
const useStyles = makeStyles(({ colors, accents, isTablet }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: colors.dividers.bottomBarDivider,
    backgroundColor: colors.container.tab,
  },
  menu: { paddingHorizontal: 16, paddingVertical: 12 },
  tabs: isTablet ? { flexGrow: 1 } : {},
  tab: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  wideTab: { flex: 1 },
  selectedTab: { borderBottomColor: accents.link },
  title: { color: colors.texts.mediumGray },
  selectedTitle: { color: accents.link },
}));

/** The tabs below the form, with a button that lists them. */
export function CustomButtonTabBar({ selected, onSelect }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { accents, isTablet } = useTheme().currentTheme;
  const { bottom } = useSafeAreaInsets();
  const [isListOpen, setIsListOpen] = useModalState(false);
  const title = t('personal-information.header.title');
  const scroll = useRef<ScrollViewInstance>(null);
  // Left edge of each tab within the strip, filled in by `onLayout`. It is a ref because a new
  // measurement needs no render.
  const tabStarts = useRef<number[]>([]);
  useEffect(() => {
    // A tab that starts at 300 scrolls the strip to 252, leaving 48 of the previous tab visible.
    // For the first tab 0 - 48 would be negative, so it is held at 0; a tab not yet measured
    // counts as starting at 0.
    scroll.current?.scrollTo({ x: Math.max(0, (tabStarts.current[selected] ?? 0) - TAB_PEEK) });
  }, [selected]);

  // The bottom inset is added as padding, so the bar's background reaches the screen edge while
  // the tabs stay above the system area. Taps go through to the tabs even with the keyboard open,
  // instead of merely closing it.
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <Touchable
        testID="personal-tabs-menu"
        accessibilityLabel={title}
        onPress={() => setIsListOpen(true)}
        style={styles.menu}
      >
        <MenuIcon size={20} fill={accents.link} />
      </Touchable>
      <ScrollView
        ref={scroll}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.tabs}
      >
        {personalTabs.map(({ key }, index) => (
          <Pressable
            key={key}
            accessibilityRole="tab"
            aria-selected={index === selected}
            onLayout={({ nativeEvent }) => (tabStarts.current[index] = nativeEvent.layout.x)}
            onPress={() => onSelect(index)}
            style={[styles.tab, isTablet && styles.wideTab, index === selected && styles.selectedTab]}
          >
            <MediumFont
              maxFontSizeMultiplier={COMPACT_FONT_SCALE}
              numberOfLines={1}
              style={[styles.title, index === selected && styles.selectedTitle]}
            >
              {t(getTabTitle(key))}
            </MediumFont>
          </Pressable>
        ))}
      </ScrollView>
      <ChoiceSheet
        isVisible={isListOpen}
        onClose={() => setIsListOpen(false)}
        title={title}
        headerColor={accents.link}
        isFullHeight={false}
        tabletHeight="fit"
      >
        {personalTabs.map(({ key }, index) => (
          <ChoiceRow
            key={key}
            title={t(getTabTitle(key))}
            isSelected={index === selected}
            color={accents.link}
            onPress={() => {
              // The parent's new index comes back as `selected`, so a choice from the list also
              // scrolls the strip.
              onSelect(index);
              setIsListOpen(false);
            }}
          />
        ))}
      </ChoiceSheet>
    </View>
  );
}
