/*
 * Lists the file fields of the current application as radio rows, headed by a row for no cover,
 * and saves as soon as one is pressed. The selected row is derived from the report through
 * `getCoverField` instead of being kept in local state. A press hands the slug to
 * `updateCoverImage` inside `saveAndClose`, whose closing callback leaves the screen.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldType } from '@/model/fields/FieldType';
import { isIOS } from '@/platform/device';
import { getCoverField } from '@/report-engine/getCoverField';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { HeaderDivider } from '@/ui/lists/dividers';
import { RoundBox } from '@/ui/lists/RoundBox';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

/**
 * `noIcon` is as wide as the field icon, 16, so the label of the first row lines up with the
 * labels below it.
 */
const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  noIcon: { width: 16 },
  label: { flex: 1, marginHorizontal: 14, color: colors.texts.regular },
}));

/** Selects the file field whose images head the cards of the current report. */
export const CoverImageModal = observer(function CoverImageModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { currentApplication, currentReport } = useCurrentSolution();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { updateCoverImage } = useFieldsToDisplay();
  const { saveAndClose } = useSaveAndClose(() => {
    // If the user has already left this screen, going back once more would close the screen
    // beneath it.
    if (navigation.isFocused()) navigation.goBack();
  });
  // Null rather than undefined, because the rows are compared with `===`: a report without a cover
  // field then matches the first option instead of leaving the group with no selected row.
  const coverSlug = getCoverField(currentApplication, currentReport)?.slug ?? null;
  // The null slug of the first option is also the value passed to `updateCoverImage` when that row
  // is pressed. For a structure with a text field and the file fields `photo` and `scan`, the
  // slugs are null, `photo` and `scan`.
  const options = [
    { slug: null, label: t('fields-to-display.no-cover-image') },
    ...currentApplication.structure.filter((field) => field.field_type === FieldType.filefield),
  ];
  return (
    <View style={styles.screen}>
      <ModalHeader
        hasBorderTopRadius
        hasTopBar={isIOS}
        title={t('fields-to-display.cover-image')}
        onCancel={navigation.goBack}
        rightComponent="none"
      />
      <HeaderDivider />
      <ScrollView role="radiogroup">
        {options.map(({ slug, label }) => (
          <ChoiceRow
            key={slug}
            title={label}
            isSelected={slug === coverSlug}
            color={adaptiveSolutionColor}
            onPress={() => void saveAndClose(() => updateCoverImage(slug))}
          >
            {slug === null ? (
              <View style={styles.noIcon} />
            ) : (
              <FieldIcon fieldType={FieldType.filefield} width={16} height={16} />
            )}
            <MediumFont numberOfLines={1} style={styles.label}>
              {label}
            </MediumFont>
            <RoundBox selected={slug === coverSlug} color={adaptiveSolutionColor} />
          </ChoiceRow>
        ))}
      </ScrollView>
    </View>
  );
});
