import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useSpotlight } from '@/report-engine/useSpotlight';
import { makeStyles } from '@/ui/theme/makeStyles';

export const CARD_RADIUS = 8;

const useStyles = makeStyles(() => ({
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: 7,
    borderTopLeftRadius: CARD_RADIUS,
    borderTopRightRadius: CARD_RADIUS,
  },
}));

/** The highlighting colour of a record, as a strip along the top edge of the card that contains it. */
export const SpotlightView = observer(function SpotlightView({ id }: { id?: string }) {
  const styles = useStyles();
  const { row } = useSpotlight();
  const color = id && row(id)?.color;
  return color ? (
    <View testID="record-spotlight" pointerEvents="none" style={[styles.strip, { backgroundColor: color }]} />
  ) : null;
});
