/*
 * Draws the logo as a vector icon, to be used alone or beside the name in a box sized for a phone
 * or a tablet. For assistive technology the box is a single labelled image: the icon and the text
 * inside it are hidden, so the name is not read twice.
 */
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Typography } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

/** The product's logo. */
export function KavroPlenxIcon({ size, color }: { size: number; color: string }) {
  // The paths use a 28 by 28 grid that the viewBox scales to the requested size.
  return (
    <Svg width={size} height={size} viewBox="0 0 28 28" aria-hidden>
      <Path d="M5 4h5v20H5z" fill={color} />
      <Path d="M12 14L19 4h5.5L17.5 14l7 10H19z" fill={color} fillOpacity={0.6} />
    </Svg>
  );
}

/**
 * The height also sets the icon's side, the name's line height and the gap between them: 33 / 8 =
 * 4.125 points on a phone.
 */
const phoneSize = { width: 220, height: 33, fontSize: 29 };
const tabletSize = { width: 346, height: 52, fontSize: 46 };

/** The product's logo and name. */
export function Logo() {
  const { colors, isTablet } = useTheme().currentTheme;
  const { width, height, fontSize } = isTablet ? tabletSize : phoneSize;
  return (
    <View
      testID="auth-kavro-plenx-logo"
      role="img"
      aria-label="KavroPlenx"
      style={{ width, height, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' }}
    >
      <KavroPlenxIcon size={height} color={colors.main.primary} />
      <Typography
        aria-hidden
        numberOfLines={1}
        // Part of a picture of a fixed size.
        allowFontScaling={false}
        fontSize={fontSize}
        lineHeight={height}
        fontWeight="700"
        color={colors.texts.title}
        style={{ marginLeft: height / 8, letterSpacing: -0.5 }}
      >
        KavroPlenx
      </Typography>
    </View>
  );
}
