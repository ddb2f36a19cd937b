/*
 * Draws the panel shared by the previews of records and of places on the map: a title with a body,
 * and below a divider the button for directions. It slides in once when it is mounted and has no
 * way out of its own; the parent removes it by no longer rendering it. What the two buttons do is
 * left to the callbacks.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { HeaderDivider } from '@/ui/lists/dividers';
import { makeStyles } from '@/ui/theme/makeStyles';
import { movementTime } from '@/ui/theme/movementTime';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import { MediumBoldFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DirectionsIcon } from './mapIcons';

interface Props {
  testID?: string;
  /**
   * May be empty, in which case the heading is left out and the body moves up.
   */
  title: string;
  /** Opens what the panel describes; without it, the title is plain text. */
  onPress?: () => void;
  onDirection: () => void;
  /** The highlighting colour along the upper edge. */
  highlight?: ReactNode;
  children: ReactNode;
}

/** Where the panel starts to slide in from. */
const HIDDEN_OFFSET = 300;
/**
 * In milliseconds, passed through movementTime before it is used.
 */
const SLIDE_TIME = 400;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 2,
    padding: 16,
    paddingRight: 22,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
    boxShadow: '0 -2px 8px rgba(46, 53, 56, 0.16)',
  },
  subject: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  texts: { flex: 1, minWidth: 0, marginRight: 16 },
  body: { marginVertical: 8 },
  directions: { flexDirection: 'row', alignItems: 'center', gap: 4, alignSelf: 'flex-start', marginTop: 8 },
}));

/** The panel that slides in from the lower edge of the map and describes what is selected. */
export const Preview = observer(function Preview({
  testID,
  title,
  onPress,
  onDirection,
  highlight,
  children,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { adaptiveSolutionColor, solutionTextColor } = useAdaptiveSolutionColor();
  // The initializer runs only on the first render, so the same animated value survives later ones.
  // Creating it directly in the body would put the panel back at its hidden offset with each
  // render.
  const [offset] = useState(() => new Animated.Value(HIDDEN_OFFSET));
  // The offset never changes identity, so this runs once per mount. Selecting another record while
  // the panel is open replaces the contents without a new slide; going from a record to a place
  // mounts a new panel, which slides in again.
  useEffect(() => {
    Animated.timing(offset, { toValue: 0, duration: movementTime(SLIDE_TIME), useNativeDriver }).start();
  }, [offset]);

  // The panel rests on the lower edge and is pushed down by the offset, from 300 to 0. The bottom
  // inset is added to the padding, so with an inset of 34 it is 50 and the directions button stays
  // clear of the system's area.
  return (
    <Animated.View
      testID={testID}
      style={[styles.panel, { paddingBottom: 16 + bottom, transform: [{ translateY: offset }] }]}
    >
      {highlight}
      <Touchable testID="preview-title-button" onPress={onPress} style={styles.subject}>
        <View style={styles.texts}>
          {title ? (
            <MediumBoldFont testID="preview-title" numberOfLines={2}>
              {title}
            </MediumBoldFont>
          ) : null}
          <View style={styles.body}>{children}</View>
        </View>
        {onPress ? <ArrowRightIcon width={8} height={14} fill={adaptiveSolutionColor} /> : null}
      </Touchable>
      <HeaderDivider />
      <Touchable testID="preview-button" hitSlop={8} onPress={onDirection} style={styles.directions}>
        <DirectionsIcon fill={adaptiveSolutionColor} />
        <SmallFont style={{ color: solutionTextColor }}>{t('solutions.map-view.directions')}</SmallFont>
      </Touchable>
    </Animated.View>
  );
});
