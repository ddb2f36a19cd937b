/*
 * Edits the radius circle of a map: a switch turns it on, and the unit and distance controls
 * appear only while it is on. The values are read from the settings of the report, and edits go
 * back through `change`, which sends a whole radius to the store. Only the text being typed and
 * the visibility of the unit sheet live outside the report.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { LocationRadiusMeasureUnit } from '@/model/reports/LocationRadiusMeasureUnit';
import type { LocationRadius } from '@/model/reports/ReportModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { Switch } from '@/ui/inputs/Switch';
import { TextInput } from '@/ui/inputs/TextInput';
import { useNumberText } from '@/ui/inputs/useNumberText';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { getMapSettings } from '../../map/getMapSettings';
import { LocationRadiusLabelsModal } from './LocationRadiusLabelsModal';
import { MapListLabel } from './MapListItem';
import { MapSettingsScreen } from './MapSettingsScreen';

/**
 * The record must have a sign for every unit, so a unit added to the enum fails to compile until
 * it gets one here. The sign is shown after the distance and is also passed to the number text.
 */
const unitSigns: Readonly<Record<LocationRadiusMeasureUnit, string>> = {
  [LocationRadiusMeasureUnit.miles]: 'mi',
  [LocationRadiusMeasureUnit.feets]: 'ft',
  [LocationRadiusMeasureUnit.kilometers]: 'km',
  [LocationRadiusMeasureUnit.meters]: 'm',
};

const useStyles = makeStyles(({ colors }) => ({
  unit: { marginTop: 8, marginBottom: 32 },
  text: { fontWeight: '500', color: colors.texts.inputText },
  sign: { marginLeft: 8, color: colors.texts.gray },
}));

/** The circle that a map draws around each location. */
export const MapLocationRadius = observer(function MapLocationRadius() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { reportStore } = useStores();
  const { adaptiveSolutionColor, currentReport, reportId } = useCurrentSolution();
  const radius = getMapSettings(currentReport).locationRadius;
  // The input shows `meters` next to the sign of `measureUnit`. Choosing another unit sends only
  // the unit, so the number stays as it was.
  const { enabled, measureUnit, meters } = radius;
  // A stored distance of 0 is written as an empty text, which lets the placeholder show, while 250
  // is written as "250".
  const { text, isUnreadable, take } = useNumberText(
    meters,
    { units: [unitSigns[measureUnit]] },
    // Until the text is a number again, the last distance holds.
    { write: (stored) => (Number(stored) ? String(stored) : ''), whileUnreadable: String(meters) },
  );
  // The sheet is rendered inside the enabled part, so it is mounted only while the radius is on.
  const [isUnitSheetVisible, setUnitSheetVisible] = useState(false);

  // Lays the changed properties over the current radius, since the store is given the complete
  // object. With 250 stored, `change({ enabled: false })` still sends 250 and the unit, so the
  // circle comes back as it was when it is switched on again.
  const change = (changes: Partial<LocationRadius>) =>
    reportStore.updateMapLocationRadius(reportId, { ...radius, ...changes });
  const title = t('solutions.map-view.map-settings.location-radius.title');
  const distanceLabel = t('solutions.map-view.map-settings.location-radius.distance');
  return (
    <MapSettingsScreen title={title}>
      <Switch
        testID="location-radius-switch"
        label={title}
        value={enabled}
        onChange={() => change({ enabled: !enabled })}
      />
      {enabled ? (
        <>
          <MapListLabel>{t('solutions.map-view.map-settings.location-radius.type')}</MapListLabel>
          <Dropdown
            arrowColor={adaptiveSolutionColor}
            onPress={() => setUnitSheetVisible(true)}
            style={styles.unit}
          >
            <MediumFont style={styles.text}>
              {t(`solutions.map-view.map-settings.location-radius.${measureUnit}`)}
            </MediumFont>
          </Dropdown>
          <MapListLabel>{distanceLabel}</MapListLabel>
          <TextInput
            accessibilityLabel={distanceLabel}
            keyboardType="numeric"
            placeholder={t('field-types.help-text.placeholder')}
            value={text}
            onChangeText={(typed) => change({ meters: Number(take(typed)) })}
            isError={isUnreadable}
            errorText={t('validation-errors.not-number')}
            rightComponent={<MediumFont style={styles.sign}>{unitSigns[measureUnit]}</MediumFont>}
          />
          <LocationRadiusLabelsModal
            isVisible={isUnitSheetVisible}
            setVisible={setUnitSheetVisible}
            unit={measureUnit}
            onChange={(unit) => change({ measureUnit: unit })}
          />
        </>
      ) : null}
    </MapSettingsScreen>
  );
});
