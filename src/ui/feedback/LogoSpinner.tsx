/*
 * Draws a still mark in the centre of a ring that `Spinning` turns once every 1.1 seconds. The
 * outer view carries the progress role and the translated label, while both drawings are hidden
 * from screen readers.
 */
import { View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { Spinning } from './Spinning';

/**
 * The absolute position takes the mark out of the layout, so the ring stays centred and the mark
 * lies on top of it.
 */
const useStyles = makeStyles(() => ({
  box: { width: 240, height: 240, alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute' },
}));

/** The product's logo inside a spinning ring. */
export function LogoSpinner() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { main } = useTheme().currentTheme.colors;
  // The faint circle reaches 32 + 2.5 = 34.5 from its centre at 36, so its stroke fits the 72 wide
  // drawing. The path covers just the top right quarter, from (36, 4) to (68, 36); without that
  // uneven part the turning would not be visible.
  return (
    <View
      testID="logo-spinner"
      role="progressbar"
      accessibilityLabel={t('common.loading')}
      style={styles.box}
    >
      <Spinning duration={1100}>
        <Svg width={72} height={72} viewBox="0 0 72 72" aria-hidden>
          <Circle
            cx={36}
            cy={36}
            r={32}
            stroke={main.primary}
            strokeOpacity={0.2}
            strokeWidth={5}
            fill="none"
          />
          <Path
            d="M36 4a32 32 0 0 1 32 32"
            stroke={main.primary}
            strokeWidth={5}
            strokeLinecap="round"
            fill="none"
          />
        </Svg>
      </Spinning>
      <View style={styles.mark}>
        <Svg width={28} height={28} viewBox="0 0 28 28" aria-hidden>
          <Path d="M5 4h5v20H5z" fill={main.primary} />
          <Path d="M12 14L19 4h5.5L17.5 14l7 10H19z" fill={main.primary} fillOpacity={0.6} />
        </Svg>
      </View>
    </View>
  );
}
