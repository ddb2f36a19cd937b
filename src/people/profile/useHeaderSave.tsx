/*
 * Puts a save button into the navigation header while there are changes, and takes it away
 * afterwards. The button reports its width once it is laid out, and that width limits the title,
 * so that a long title does not run under the button. On iOS the title is left to the navigator.
 */
import { useLayoutEffect, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { isIOS } from '@/platform/device';
import { whileSaving } from '@/stores/whileSaving';
import { Touchable } from '@/ui/buttons/Touchable';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

/** The margin of the button, and the gap between it and the title. */
const SPACE = 22;

const useStyles = makeStyles(({ colors }) => ({
  button: { marginRight: 10 },
  label: { fontWeight: '700', color: colors.main.light },
  title: { textAlign: 'center', fontWeight: '500', color: colors.main.light },
}));

/** Shows "Save" in the screen's header while there are changes. */
export function useHeaderSave(label: string, hasChanges: boolean, save: () => unknown) {
  const styles = useStyles();
  const navigation = useStackNavigation();
  // Follows rotation and resizing, so the title's limit is worked out again for the new width.
  const { width } = useWindowDimensions();
  // Zero until the first layout. The title gives up the button and the gap on both sides, so that
  // it stays clear while centred: a window of 360 with a button of 50 leaves 360 - 2 * (50 + 22) =
  // 216.
  const [buttonWidth, setButtonWidth] = useState(0);

  // Has no dependency list on purpose of freshness: it runs after each render, so the button calls
  // the latest save and shows the latest label. A layout effect sets the header before the screen
  // is painted.
  useLayoutEffect(() => {
    // Reporting an unchanged width causes no further update, so measuring and rendering settle.
    const measure = ({ nativeEvent }: LayoutChangeEvent) => setButtonWidth(nativeEvent.layout.width);
    const button = () => (
      <Touchable
        testID="header-save"
        hitSlop={12}
        onLayout={measure}
        onPress={() => void whileSaving(save)}
        style={styles.button}
      >
        <MediumFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={styles.label}>
          {label}
        </MediumFont>
      </Touchable>
    );
    // Only iOS keeps a long title clear of the button.
    const title = ({ children }: { children: string }) => (
      <MediumFont
        accessibilityRole="header"
        numberOfLines={2}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        style={[styles.title, { maxWidth: width - 2 * (buttonWidth + SPACE) }]}
      >
        {children}
      </MediumFont>
    );
    // New options are merged into the earlier ones, so both keys are passed even when undefined;
    // leaving them out would keep the old button and title.
    navigation.setOptions({
      headerRight: hasChanges ? button : undefined,
      headerTitle: hasChanges && !isIOS ? title : undefined,
    });
  });
}
