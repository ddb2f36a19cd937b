/*
 * Shows a sheet with one row for each radius unit, and reports the pressed unit to the parent. The
 * sheet keeps no state of its own: the parent holds both its visibility and the current unit, so a
 * choice shows up here only after the parent passes the new value back.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { LocationRadiusMeasureUnit } from '@/model/reports/LocationRadiusMeasureUnit';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

interface Props {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  unit: LocationRadiusMeasureUnit;
  onChange: (unit: LocationRadiusMeasureUnit) => void;
}

/** Selects the unit of the radius. */
export const LocationRadiusLabelsModal = observer(function LocationRadiusLabelsModal({
  isVisible,
  setVisible,
  unit: current,
  onChange,
}: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // Reports the unit first and then closes the sheet, also when the pressed unit is the current
  // one. Closing the sheet in another way changes only the visibility.
  const choose = (unit: LocationRadiusMeasureUnit) => {
    onChange(unit);
    setVisible(false);
  };
  return (
    <ChoiceSheet
      isVisible={isVisible}
      isFullHeight={false}
      tabletHeight="fit"
      title={t('solutions.map-view.map-settings.location-radius.labels')}
      header={{ hasTopBar: true, leftComponent: 'none' }}
      onClose={() => setVisible(false)}
    >
      {Object.values(LocationRadiusMeasureUnit).map((unit) => (
        <ChoiceRow
          key={unit}
          testID={unit === current ? `${unit}-active` : unit}
          title={t(`solutions.map-view.map-settings.location-radius.${unit}`)}
          isSelected={unit === current}
          color={adaptiveSolutionColor}
          onPress={() => choose(unit)}
        />
      ))}
    </ChoiceSheet>
  );
});
