/*
 * Shows the offered field types under section titles, either as tiles or, when a chosen type is
 * given, as radio rows. The sections are filtered by the translated labels, and what is left goes
 * to one tile or row per type, which reports a press through onChoose with the type's config. The
 * search text is kept here, while the chosen type belongs to the caller. Disabled types stay in
 * the list: they cannot be chosen, and a tooltip gives the reason where their config has one.
 */
import { observer } from 'mobx-react-lite';
import { type ReactElement, useMemo, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { FieldConfig } from '@/fields/FieldConfig';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldType } from '@/model/fields/FieldType';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { Touchable } from '@/ui/buttons/Touchable';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { TooltipComponent } from '@/ui/feedback/TooltipComponent';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { useDebounce } from '@/ui/hooks/useDebounce';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { HeaderDivider } from '@/ui/lists/dividers';
import { RoundBox } from '@/ui/lists/RoundBox';
import { SHEET_WIDTH } from '@/ui/sheets/sheetWidth';
import { COMPACT_FONT_SCALE, FontSize } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useTheme } from '@/ui/theme/useTheme';
import { createMatcher } from '@/utils/search';
import type { OfferedType, TypeSection } from './fieldCatalogue';

/** With fewer types, a search is no help. */
const FEWEST_TO_SEARCH = 5;

/**
 * TypeTile calculates with these two numbers as well, so the styles and the estimated tile width
 * change together.
 */
const PADDING = 16;
const TILE_PADDING = 4;

/**
 * The left margin of a reason, 40, is the row's icon of 24 plus the gap of 16, so that the text
 * starts under the label.
 */
const useStyles = makeStyles(({ colors, accents }) => ({
  search: { paddingHorizontal: 16, paddingBottom: 16 },
  scroller: { flex: 1 },
  content: { padding: PADDING },
  sectionsOfRows: { gap: 16 },
  title: { marginBottom: 16, fontWeight: '700', color: colors.texts.regular },
  rowsTitle: { fontWeight: '400', color: colors.texts.gray },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '33.33%', alignItems: 'center', marginBottom: 24, paddingHorizontal: TILE_PADDING },
  icon: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 4,
    borderRadius: 8,
  },
  disabledIcon: { backgroundColor: colors.container.pillBackground },
  label: { maxWidth: '100%', textAlign: 'center', color: colors.texts.regular },
  disabledLabel: { color: colors.texts.disabledText },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 16 },
  rowLabel: { flex: 1 },
  disabledRow: { opacity: 0.6 },
  reason: { marginLeft: 40, marginBottom: 8, color: accents.error },
}));

type Props = {
  sections: TypeSection[];
  onChoose: (config: FieldConfig) => void;
  /** Shows rows, with a mark at this type, instead of tiles. */
  chosenType?: FieldType;
};

/** The searchable list of field types. */
export const TypeList = observer(function TypeList({ sections, onChoose, chosenType }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [search, setSearch] = useState('');
  // The input shows the text at once, while the list follows the debounced value and is not
  // filtered anew at every key.
  const query = useDebounce(search, 100);
  // Counts what is offered, not what is found: otherwise the search input would vanish as soon as
  // a query left fewer than five types.
  const count = sections.reduce((sum, { types }) => sum + types.length, 0);
  // The search runs over the labels in the member's language, hence t among the dependencies.
  // Sections without a match are dropped, so no title stands above nothing.
  const found = useMemo(() => {
    const matches = createMatcher(query);
    return sections
      .map((section) => ({
        ...section,
        types: section.types.filter(({ config }) => matches(t(config.label))),
      }))
      .filter(({ types }) => types.length > 0);
  }, [sections, query, t]);
  // An undefined type means tiles. This one flag also decides the radiogroup role, the spacing and
  // the look of the titles, which must fit the kind of item.
  const hasRows = chosenType !== undefined;
  const Item = hasRows ? TypeRow : TypeTile;
  return (
    <>
      {count >= FEWEST_TO_SEARCH ? (
        <View style={styles.search}>
          <SearchInput value={search} onInputChange={setSearch} placeholder={t('common.search')} />
        </View>
      ) : null}
      <HeaderDivider />
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        role={hasRows ? 'radiogroup' : undefined}
        style={styles.scroller}
        contentContainerStyle={[styles.content, hasRows && styles.sectionsOfRows]}
      >
        {found.length === 0 ? <NoSearchResults isMarginTop /> : null}
        {found.map(({ title, types }) => (
          <View key={title}>
            <MediumFont accessibilityRole="header" style={[styles.title, hasRows && styles.rowsTitle]}>
              {t(title)}
            </MediumFont>
            <View style={!hasRows && styles.tiles}>
              {types.map((type) => (
                <Item
                  key={type.config.name}
                  type={type}
                  isChosen={type.config.name === chosenType}
                  onChoose={onChoose}
                />
              ))}
            </View>
          </View>
        ))}
      </KeyboardScrollView>
    </>
  );
});

/**
 * Tiles and rows take the same props, so that the list can render either through one variable; a
 * tile makes no use of isChosen.
 */
type ItemProps = { type: OfferedType; isChosen: boolean; onChoose: (config: FieldConfig) => void };

/** Explains at a press why the type cannot be chosen. */
function WithReason({ type, children }: { type: OfferedType; children: ReactElement }) {
  const { t } = useTranslation();
  // Not every config has a message. Without one the tooltip stays off, and a press on the disabled
  // type does nothing.
  const reason = type.config.disabledErrorMessage;
  return (
    <TooltipComponent hasTooltip={type.isDisabled && !!reason} hint={reason ? t(reason) : ''}>
      {children}
    </TooltipComponent>
  );
}

/** The average width of a letter, as a part of the font size. */
const LETTER_WIDTH = 0.56;
/**
 * At font size 10, a word of ten letters counts as 65 wide here and as 56 with the other value.
 */
const CYRILLIC_LETTER_WIDTH = 0.65;

/** German and others have words that would not fit into a tile on phones, such as "Mehrfachauswahl". */
function getFontSize(label: string, tileWidth: number): FontSize {
  // Lines break between words, so only the longest word has to fit. An empty label gives 0 and
  // gets the first size. A single Cyrillic letter is enough to have the whole label measured with
  // the wider value.
  const longestWord = Math.max(...label.split(' ').map((word) => word.length));
  const letterWidth = /[\u0400-\u04ff]/.test(label) ? CYRILLIC_LETTER_WIDTH : LETTER_WIDTH;
  // The order matters, as the first size that fits is taken. "Mehrfachauswahl" has 15 letters and
  // needs 15 * 0.56 = 8.4 times the font size, so a tile 111 wide takes sizes up to about 13. If
  // none of the three fits, the smallest is used without another check.
  const sizes = [FontSize.M, FontSize.S, FontSize.XS];
  return sizes.find((size) => longestWord * letterWidth * size < tileWidth) ?? FontSize.XXS;
}

function TypeTile({ type, onChoose }: ItemProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { width } = useWindowDimensions();
  // A third of the content's width, less the padding at both sides of the tile. In a window 390
  // wide, if the sheet is not narrower, that is (390 - 32) / 3 - 8, or about 111. On wide screens
  // the sheet's width is the limit, not the window's.
  const tileWidth = (Math.min(width, SHEET_WIDTH) - 2 * PADDING) / 3 - 2 * TILE_PADDING;
  const { config, isDisabled } = type;
  const label = t(config.label);
  const content = (
    <>
      <View
        style={[
          styles.icon,
          isDisabled ? styles.disabledIcon : { backgroundColor: config.getIconColor(colors.fields) },
        ]}
      >
        <FieldIcon fieldType={config.name} width={40} height={40} primaryColor={colors.main.light} />
      </View>
      <MediumFont
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        style={[
          styles.label,
          isDisabled && styles.disabledLabel,
          { fontSize: getFontSize(label, tileWidth) },
        ]}
      >
        {label}
      </MediumFont>
    </>
  );
  // A plain view takes the place of the touchable, so onChoose is never called with a disabled
  // type, and the press is left to the tooltip.
  if (isDisabled) {
    return (
      <View testID={`field-preview${label}`} style={styles.tile}>
        <WithReason type={type}>
          <View style={{ alignItems: 'center' }}>{content}</View>
        </WithReason>
      </View>
    );
  }
  return (
    <Touchable testID={`field-preview${label}`} onPress={() => onChoose(config)} style={styles.tile}>
      {content}
    </Touchable>
  );
}

const TypeRow = observer(function TypeRow({ type, isChosen, onChoose }: ItemProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const { config, isDisabled } = type;
  const icon = <FieldIcon fieldType={config.name} width={24} height={24} primaryColor={color} />;
  const label = <MediumFont style={styles.rowLabel}>{t(config.label)}</MediumFont>;
  // Rows have room for the reason, so it stands below the label as well as in the tooltip. Dimming
  // applies to the inner row alone, which keeps the reason at full strength.
  if (isDisabled) {
    return (
      <View testID="field-preview-row">
        <WithReason type={type}>
          <View style={[styles.row, styles.disabledRow]}>
            {icon}
            {label}
          </View>
        </WithReason>
        {config.disabledErrorMessage ? (
          <ExtraSmallFont style={styles.reason}>{t(config.disabledErrorMessage)}</ExtraSmallFont>
        ) : null}
      </View>
    );
  }
  // A press on the row that is already chosen is reported too; the caller decides what that means.
  return (
    <Touchable
      testID="field-preview-row"
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={() => onChoose(config)}
      style={styles.row}
    >
      {icon}
      {label}
      <RoundBox selected={isChosen} color={color} />
    </Touchable>
  );
});
