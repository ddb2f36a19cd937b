import { observer } from 'mobx-react-lite';
import { getRating } from '@/fields/getRating';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';
import { RatingItems } from './RatingItems';

type Props = {
  params: FieldParamsModel;
  value: unknown;
  /** Without it, the symbols are read-only. */
  onChange?: (rating: number) => void;
  /** Adds space between the symbols, so that they are easy to press. */
  inModal?: boolean;
};

/** A rating with the labels of its lowest and highest value. */
export const RatingView = observer(function RatingView({ params, value, onChange, inModal }: Props) {
  const { primaryColor } = useRecordModalData();
  const { adaptiveSolutionColor: color } = useColorDarkMode(params.color || primaryColor);
  return (
    <RatingItems
      scale={params.scale}
      fieldValue={getRating(value, params)}
      displayFormat={params.display_format}
      color={color}
      labels={{
        includeLabels: params.include_labels,
        labelLowest: params.rating_lowest,
        labelHighest: params.rating_highest,
      }}
      onChange={onChange}
      inModal={inModal}
    />
  );
});
