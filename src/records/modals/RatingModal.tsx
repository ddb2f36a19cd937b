/*
 * Lets a rating be changed in a sheet that holds no draft. A press on the scale or on the clear
 * text goes through the rate function into the form, and the form's value comes back to redraw
 * both the number and the scale. The header's button therefore has nothing to save and just closes
 * the sheet.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { RatingView } from '@/cells/parts/RatingView';
import { getRating } from '@/fields/getRating';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont, Typography } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';

const useStyles = makeStyles(({ colors }) => ({
  body: { alignItems: 'center', paddingTop: 24, paddingBottom: 25 },
  number: { flexDirection: 'row', alignItems: 'baseline', marginBottom: 16 },
  scale: { color: colors.texts.gray },
  clear: { minHeight: 44, justifyContent: 'center', marginTop: 10, paddingHorizontal: 16 },
}));

export function RatingModal() {
  return (
    <EditSheet name={Modal.ratingEditModal}>
      <RatingEditor />
    </EditSheet>
  );
}

/** Every press is saved immediately, without a confirmation. */
const RatingEditor = observer(function RatingEditor() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { solutionTextColor, theme } = useAdaptiveSolutionColor();
  // This is the form's current value, so a rating that changes elsewhere while the sheet is open
  // shows up here too.
  const { field, value, choose, close } = useEditModal();
  // Without staysOpen, choose would close the sheet at the first press. It still closes if the
  // field was deleted or changed its type meanwhile. Clearing takes the same path with 0, so it
  // stores the number 0, not null.
  const rate = (rating: number) => choose(rating, { staysOpen: true });
  return (
    <>
      <EditSheetHeader title={t('field-types.collaboration-related.rating')} onDone={close} />
      <View style={styles.body}>
        <View style={styles.number}>
          <Typography
            testID="rating-value"
            fontSize={24}
            lineHeight={26}
            fontWeight={700}
            color={theme.colors.texts.regular}
          >
            {getRating(value, field.params)}
          </Typography>
          <SmallFont style={styles.scale}>{` / ${field.params.scale ?? 1}`}</SmallFont>
        </View>
        <RatingView inModal params={field.params} value={value} onChange={rate} />
        <Touchable onPress={() => rate(0)} style={styles.clear}>
          <SmallFont style={{ color: solutionTextColor }}>{t('common.clear')}</SmallFont>
        </Touchable>
      </View>
    </>
  );
});
