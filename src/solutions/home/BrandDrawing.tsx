import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Typography } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

/** The product's logo and name, in the header of the home tab. */
export function BrandDrawing() {
  const { main } = useTheme().currentTheme.colors;
  return (
    <View role="img" aria-label="KavroPlenx" style={styles.row}>
      <Svg width={22} height={22} viewBox="0 0 28 28" aria-hidden>
        <Path d="M5 4h5v20H5z" fill={main.light} />
        <Path d="M12 14L19 4h5.5L17.5 14l7 10H19z" fill={main.light} fillOpacity={0.6} />
      </Svg>
      <Typography allowFontScaling={false} fontSize={18} fontWeight={700} color={main.light}>
        KavroPlenx
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
