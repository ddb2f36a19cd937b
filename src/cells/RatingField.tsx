import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { formatResult } from '@/fields/decimals';
import { getRating } from '@/fields/getRating';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { RatingItems } from './parts/RatingItems';

const useStyles = makeStyles(({ colors }) => ({
  container: { alignItems: 'flex-start' },
  /** Compensates for the margin of the first symbol. */
  symbols: { marginLeft: -2 },
  value: { color: colors.texts.inputText },
}));

export const RatingField = observer(function RatingField({
  fieldValue,
  params,
  displayAsNumber = false,
  ...views
}: FieldCellProps) {
  const styles = useStyles();
  const { currentSolution } = useCurrentSolution();
  const { adaptiveSolutionColor: color } = useColorDarkMode(params?.color || currentSolution.logo_color);
  const rating = getRating(fieldValue, params);
  // The result of a rollup can be above the scale, or 0.
  const result = displayAsNumber ? formatResult(fieldValue) : '';
  return (
    <CellFrame {...views} isEmpty={displayAsNumber ? !result : rating === 0}>
      <View testID="rating-field-container" style={[styles.container, !displayAsNumber && styles.symbols]}>
        {displayAsNumber ? (
          <MediumFont numberOfLines={1} style={styles.value}>
            {result}
          </MediumFont>
        ) : (
          <RatingItems
            scale={params?.scale}
            fieldValue={rating}
            displayFormat={params?.display_format}
            color={color}
          />
        )}
      </View>
    </CellFrame>
  );
});
