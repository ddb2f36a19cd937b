/*
 * Shows the kinds of map as a row of small drawn tiles, and stores the type of the pressed one in
 * the report. A fixed table gives the order and the colours, and one drawing component turns a set
 * of colours into a picture. Which tile is active is derived from the report on each render, so
 * there is no local selection to keep in step.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { MapTypes } from '@/model/reports/MapTypes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { getMapSettings } from '../../map/getMapSettings';
import { MapListLabel } from './MapListItem';

interface Look {
  land: string;
  water: string;
  park: string;
  /**
   * Left out for a picture without roads, as for the satellite type.
   */
  road?: string;
}

/**
 * Shared by satellite and hybrid, so the two pictures differ only in the white roads that hybrid
 * adds.
 */
const photo = { land: '#5C7355', water: '#1B3F5C', park: '#3E5B3A' };

/** The map types in display order, with the colours of their pictures. */
const MAP_TYPES: readonly { mapTypeId: MapTypes; look: Look }[] = [
  {
    mapTypeId: MapTypes.roadmap,
    look: { land: '#EFEDE6', water: '#9CD0EC', park: '#C4E3B8', road: '#FFC44D' },
  },
  { mapTypeId: MapTypes.satellite, look: photo },
  { mapTypeId: MapTypes.hybrid, look: { ...photo, road: '#FFFFFF' } },
  {
    mapTypeId: MapTypes.silver,
    look: { land: '#F5F5F5', water: '#C9C9C9', park: '#E5E5E5', road: '#FFFFFF' },
  },
  {
    mapTypeId: MapTypes.retro,
    look: { land: '#EBE3CD', water: '#B9D3C2', park: '#A5B076', road: '#F8C967' },
  },
];

/**
 * The frame surrounds the 48 point picture with 2 of padding and 2 of border on each side, which
 * makes 56. Its radius of 10 is the picture's 6 plus those 4, so the curves run parallel. The
 * picture hides its overflow because the drawing itself has square corners.
 */
const useStyles = makeStyles(() => ({
  tiles: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8, marginBottom: 16 },
  tile: { alignItems: 'center', gap: 4 },
  frame: { padding: 2, borderWidth: 2, borderRadius: 10 },
  picture: { borderRadius: 6, overflow: 'hidden' },
  label: { fontWeight: '500' },
}));

/** Selects the kind of map. */
export const MapType = observer(function MapType() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { reportStore } = useStores();
  const { currentReport, reportId } = useCurrentSolution();
  // Two colours are needed for an active tile: one for the frame and one for the label.
  const { adaptiveSolutionColor, solutionTextColor } = useAdaptiveSolutionColor();
  const current = getMapSettings(currentReport).mapTypeId;
  return (
    <>
      <MapListLabel>{t('solutions.map-view.map-settings.map-type.title')}</MapListLabel>
      <View role="radiogroup" style={styles.tiles}>
        {MAP_TYPES.map(({ mapTypeId, look }) => {
          // An inactive tile keeps its border and only makes it transparent. Without the border,
          // the tiles would change size when the selection moves.
          const isActive = mapTypeId === current;
          return (
            <Pressable
              key={mapTypeId}
              testID="map-type-tile"
              accessibilityRole="radio"
              aria-checked={isActive}
              onPress={() => reportStore.updateMapType(reportId, mapTypeId)}
              style={styles.tile}
            >
              <View
                testID="active-type-indicator"
                style={[styles.frame, { borderColor: isActive ? adaptiveSolutionColor : 'transparent' }]}
              >
                <View style={styles.picture}>
                  <MapPicture {...look} />
                </View>
              </View>
              <ExtraSmallFont
                maxFontSizeMultiplier={COMPACT_FONT_SCALE}
                style={[
                  styles.label,
                  { color: isActive ? solutionTextColor : ColorsMaterialPalette.grey[325] },
                ]}
              >
                {t(`solutions.map-view.map-settings.map-type.${mapTypeId}`)}
              </ExtraSmallFont>
            </Pressable>
          );
        })}
      </View>
    </>
  );
});

/**
 * Draws a tiny map in layers: land fills the square, then come the park at the top right, the
 * water at the bottom left, and the roads last so that they run over both. The roads start and end
 * outside the box, for example from x = -2 to x = 50, so their line ends are cut off at the edge.
 * The drawing is hidden from screen readers, as the tile has a text label.
 */
function MapPicture({ land, water, park, road }: Look) {
  return (
    <Svg width={48} height={48} viewBox="0 0 48 48" aria-hidden>
      <Rect width={48} height={48} fill={land} />
      <Path d="M27 0h21v20c-7 1-9-3-13-7S27 6 27 0z" fill={park} />
      <Path d="M0 30c8-2 12 2 17 6s9 6 10 12H0z" fill={water} />
      {road ? (
        <Path d="M-2 20L26 26 50 40M20-2l6 28-4 24" stroke={road} strokeWidth={3.5} fill="none" />
      ) : null}
    </Svg>
  );
}
