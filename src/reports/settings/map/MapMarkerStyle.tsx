/*
 * Sets the shape, size and colour of the markers on a map. The three current values come from the
 * settings of the report, and each control sends its change straight to the report store, whose
 * new value then moves the selection. The shape control previews the icons in the chosen marker
 * colour, while the size control uses the colour of the solution.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { LocationMarkerSize, LocationMarkerType } from '@/model/reports/LocationMarker';
import { MapMarkerColors } from '@/model/reports/MapMarkerColors';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { HorizontalColorPicker } from '@/ui/choices/HorizontalColorPicker';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { getMapSettings } from '../../map/getMapSettings';
import { MarkerIcon } from '../../map/mapIcons';
import { MapListLabel } from './MapListItem';
import { MapSettingsScreen } from './MapSettingsScreen';
import { SegmentedControl } from './SegmentedControl';

/**
 * The order here is the order of the segments, and the selected index is looked up in the same
 * array. A stored type that is not listed gives -1, which the control takes as no selection.
 */
const types = [LocationMarkerType.marker, LocationMarkerType.pin, LocationMarkerType.circle];
/**
 * Works like `types`: the position in this array is both the place of the segment and its index.
 * The values themselves serve as the visible text and the accessibility label.
 */
const sizes = [LocationMarkerSize.s, LocationMarkerSize.m, LocationMarkerSize.l];

/**
 * The size letters are capitalised by style only. An active letter overrides the gray with a text
 * colour computed for the highlight behind it.
 */
const useStyles = makeStyles(({ colors }) => ({
  control: { marginTop: 8, marginBottom: 32 },
  colors: { marginTop: 8 },
  size: { textTransform: 'uppercase', color: colors.texts.lightGray },
}));

/** Selects how the markers of a map look. */
export const MapMarkerStyle = observer(function MapMarkerStyle() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { reportStore } = useStores();
  const { currentReport, reportId } = useCurrentSolution();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const { iconColor, iconSizeType, iconType } = getMapSettings(currentReport).locationMarker;
  // Serves as the background of both controls and as the ground of the unselected marker icons, so
  // those icons match the surface they lie on. Selected icons take `iconColor` as ground for the
  // same reason, because the highlight has that colour. If one of the two changes, its counterpart
  // must follow.
  const track = theme.colors.container.fieldBackground;
  // Each text is used twice, as the heading above a control and as the accessibility label of that
  // control.
  const texts = {
    type: t('solutions.map-view.map-settings.marker-style.icon-type'),
    size: t('solutions.map-view.map-settings.marker-style.icon-size'),
  };
  return (
    <MapSettingsScreen title={t('solutions.map-view.map-settings.marker-style.title')}>
      <MapListLabel>{texts.type}</MapListLabel>
      <SegmentedControl
        testID="marker-type"
        accessibilityLabel={texts.type}
        segments={types.map((type) => ({
          value: type,
          accessibilityLabel: t(`solutions.map-view.map-settings.marker-style.${type}`),
          active: <MarkerIcon type={type} size="s" color={getTextColorOn(iconColor)} ground={iconColor} />,
          inactive: <MarkerIcon type={type} size="s" color={theme.colors.texts.lightGray} ground={track} />,
        }))}
        selectedIndex={types.indexOf(iconType)}
        tintColor={iconColor}
        backgroundColor={track}
        onChange={(type) => reportStore.updateMapMarkerType(reportId, type)}
        style={styles.control}
      />
      <MapListLabel>{texts.size}</MapListLabel>
      <SegmentedControl
        testID="marker-size"
        accessibilityLabel={texts.size}
        segments={sizes.map((size) => ({
          value: size,
          accessibilityLabel: size,
          active: (
            <SmallFont style={[styles.size, { color: getTextColorOn(adaptiveSolutionColor) }]}>
              {size}
            </SmallFont>
          ),
          inactive: <SmallFont style={styles.size}>{size}</SmallFont>,
        }))}
        selectedIndex={sizes.indexOf(iconSizeType)}
        tintColor={adaptiveSolutionColor}
        backgroundColor={track}
        onChange={(size) => reportStore.updateMapMarkerSize(reportId, size)}
        style={styles.control}
      />
      <MapListLabel>{t('solutions.map-view.map-settings.marker-style.marker-color')}</MapListLabel>
      <HorizontalColorPicker
        colors={MapMarkerColors}
        activeColor={iconColor}
        handleColorPress={(color) => reportStore.updateMapMarkerColor(reportId, color)}
        style={styles.colors}
      />
    </MapSettingsScreen>
  );
});
