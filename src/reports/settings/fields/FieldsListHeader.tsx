/*
 * Forms the top of the list of visible fields from two independent blocks: the cover image
 * setting, and a heading with a count and a button to clear. Each depends on its own prop, so
 * both, one or neither may appear. The cover block does not get its field through props: it looks
 * it up in the current solution and opens a separate sheet to change it, whereas clearing is left
 * to the caller.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalScreens } from '@/navigation/routes';
import { getCoverField } from '@/report-engine/getCoverField';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { Touchable } from '@/ui/buttons/Touchable';
import { TintedBadge } from '@/ui/feedback/TintedBadge';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = {
  /**
   * At zero the heading goes away together with the badge and the clear button. `FieldsToDisplay`
   * passes the number of rows left by the search, so the count can be smaller than the whole
   * selection.
   */
  visibleFieldCount: number;
  /**
   * Says whether the cover block is shown, not whether a cover is chosen: if it is true and no
   * field is set, the block appears with the text for no cover image.
   */
  hasCoverImage: boolean;
  /**
   * Called straight from the press, without a question in between. Which fields remain is up to
   * the caller.
   */
  onClearAll: () => void;
};

/**
 * In `clear` the automatic left margin pushes the button to the far end of the row, and the limit
 * of half the width keeps a long translation from crowding out the title.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40, paddingHorizontal: 16, gap: 8 },
  title: { flexShrink: 1, color: colors.texts.regular },
  clear: { maxWidth: '50%', marginLeft: 'auto' },
  cover: { paddingHorizontal: 16, paddingVertical: 12 },
  coverTitle: { marginBottom: 8, textTransform: 'uppercase', color: colors.texts.mediumGray },
  coverField: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.container.background : colors.materialColorPalette.colorSurface,
  },
  coverLabel: { flex: 1, color: colors.texts.regular },
}));

/** The heading of the visible fields, and the cover image of cards. */
export const FieldsListHeader = observer(function FieldsListHeader({
  visibleFieldCount,
  hasCoverImage,
  onClearAll,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor, solutionTextColor } = useAdaptiveSolutionColor();
  return (
    <>
      {hasCoverImage ? <CoverImage /> : null}
      {visibleFieldCount > 0 ? (
        <View style={styles.row}>
          <MediumFont style={styles.title}>{t('fields-to-display.selected-fields')}</MediumFont>
          <TintedBadge value={visibleFieldCount} color={adaptiveSolutionColor} />
          <Touchable hitSlop={10} onPress={onClearAll} style={styles.clear}>
            <MediumFont style={{ color: solutionTextColor }}>{t('fields-to-display.clear-all')}</MediumFont>
          </Touchable>
        </View>
      ) : null}
    </>
  );
});

/**
 * Looks the cover field up on each render and keeps no copy of it, so there is no second value to
 * bring in line after a choice in the sheet.
 */
const CoverImage = observer(function CoverImage() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { currentApplication, currentReport } = useCurrentSolution();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  // May be missing, in which case the label falls back to the translated text for no cover image.
  const field = getCoverField(currentApplication, currentReport);
  return (
    <>
      <View style={styles.cover}>
        <SmallFont style={styles.coverTitle}>{t('fields-to-display.cover-image')}</SmallFont>
        <Touchable
          testID="cover-image-open"
          onPress={() => openSheet(ModalScreens.fieldsToDisplayCoverImage)}
          style={styles.coverField}
        >
          <MediumFont numberOfLines={1} style={styles.coverLabel}>
            {field?.label ?? t('fields-to-display.no-cover-image')}
          </MediumFont>
          <ArrowDownSmallIcon fill={adaptiveSolutionColor} />
        </Touchable>
      </View>
      <ThinDivider />
    </>
  );
});
