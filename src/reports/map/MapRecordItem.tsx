/*
 * Draws one record of a map as a card and works out the height of that card from constants,
 * without rendering it. The two halves must stay in step: both read the address through
 * getDisplayFieldValue, and both count the action below the divider only if there is an address
 * text and a way to open the map. A list that positions its cards by getItemHeight shows gaps or
 * overlaps once the layout changes on one side only.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getDisplayFieldValue } from '@/fields/configs/AddressFieldConfig';
import type { AddressValue } from '@/fields/configs/AddressFieldConfig';
import { useTranslation } from '@/i18n/useTranslation';
import type { RecordModel } from '@/model/records/RecordModel';
import { HighlightWrapper } from '@/report-engine/HighlightWrapper';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { HeaderDivider } from '@/ui/lists/dividers';
import { getRecordTitle } from '@/ui/records/getRecordTitle';
import { FontSize } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Typography } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { SpotlightView } from '../record-cards/SpotlightView';

interface Props {
  item: RecordModel;
  /** The field with the location. */
  slug: string;
  /** Undefined where the map cannot be opened. */
  onOpenMap?: (record: RecordModel, address: AddressValue) => void;
  /** Undefined where records cannot be opened. */
  onPress?: (record: RecordModel) => void;
}

/**
 * PADDING and GAP also feed the styles below, but the three heights are plain estimates of what
 * the texts and the action take up at font scale 1. Nothing ties them to the rendered text, so a
 * new font size or margin means adjusting them by hand.
 */
const PADDING = 12;
const TITLE_HEIGHT = 20;
const GAP = 8;
const ADDRESS_HEIGHT = 20;
const ACTION_HEIGHT = 37;

/** The height of a card, so that the list knows the position of each one without rendering it. */
export function getItemHeight(
  record: RecordModel,
  slug: string,
  fontScale: number,
  canOpenMap: boolean,
): number {
  // Mirrors the condition around the action in the card. The caller's canOpenMap has to agree with
  // whether it passes onOpenMap to MapRecordItem.
  const hasAction = canOpenMap && getDisplayFieldValue(record[slug]) !== '';
  const texts = TITLE_HEIGHT + GAP + ADDRESS_HEIGHT + (hasAction ? ACTION_HEIGHT : 0);
  // Only the content grows with the font, the padding does not. At scale 1 a card with the action
  // is 24 + 85 = 109 high and one without it 24 + 48 = 72; at scale 1.5 the first becomes 24 +
  // 127.5 = 151.5.
  return PADDING * 2 + texts * fontScale;
}

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  card: {
    flex: 1,
    overflow: 'hidden',
    padding: PADDING,
    paddingRight: 20,
    borderRadius: 12,
    borderWidth: isLightTheme ? 1 : 0,
    borderColor: colors.dividers.headerDivider,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
    boxShadow: '0 1px 4px rgba(46, 53, 56, 0.08)',
  },
  record: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { width: '90%', gap: GAP },
  action: { marginTop: GAP },
  openMap: { alignSelf: 'flex-start', marginTop: GAP },
}));

/** A record in the list of a map: its title and its address. */
export const MapRecordItem = observer(function MapRecordItem({ item, slug, onOpenMap, onPress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor, solutionTextColor, theme } = useAdaptiveSolutionColor();
  const { texts } = theme.colors;
  // An empty text means no address: the card then shows the no-value text and leaves out the
  // action.
  const address = getDisplayFieldValue(item[slug]);
  // The button for the map is a sibling of the touchable for the record, not a child, so pressing
  // it does not open the record as well. Without onPress the touchable gets no handler and the
  // arrow is left out.
  return (
    <View testID="map-record-view" style={styles.card}>
      <SpotlightView id={item.id} />
      <Touchable testID="record-open-button" onPress={onPress && (() => onPress(item))} style={styles.record}>
        <View style={styles.texts}>
          <HighlightWrapper slug="title" recordId={item.id}>
            <Typography numberOfLines={1} fontWeight={500} color={texts.inputText}>
              {getRecordTitle(item.title, t('record.default-title'))}
            </Typography>
          </HighlightWrapper>
          <HighlightWrapper slug={slug} recordId={item.id}>
            <Typography
              testID="map-record-address"
              numberOfLines={1}
              fontSize={FontSize.S}
              color={texts.lightGray}
            >
              {address || t('solutions.map-view.no-value')}
            </Typography>
          </HighlightWrapper>
        </View>
        {onPress ? <ArrowRightIcon width={8} height={14} fill={adaptiveSolutionColor} /> : null}
      </Touchable>
      {address && onOpenMap ? (
        <View testID="map-record-action-view" style={styles.action}>
          <HeaderDivider />
          <Touchable
            testID="map-open-button"
            hitSlop={8}
            onPress={() => onOpenMap(item, item[slug] as AddressValue)}
            style={styles.openMap}
          >
            <Typography fontSize={FontSize.S} fontWeight={500} color={solutionTextColor}>
              {t('solutions.map-view.open-map')}
            </Typography>
          </Touchable>
        </View>
      ) : null}
    </View>
  );
});
