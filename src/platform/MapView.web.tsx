import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import type { MapViewProps } from './MapView.types';

const styles = StyleSheet.create({
  map: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: '#E4EDE4' },
  streets: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  // The tip of the marker, not its centre, points at the place.
  marker: { marginTop: -36 },
  caption: {
    position: 'absolute',
    bottom: 8,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 6,
    overflow: 'hidden',
    fontFamily: 'SFProText-Regular',
    fontSize: 12,
    color: '#2E3538',
    backgroundColor: '#FFFFFFD9',
  },
});

/** Map services need an API key for browsers, so this placeholder shows a marker and the coordinates. */
export function MapView({ latitude, longitude, style }: MapViewProps) {
  return (
    <View style={[styles.map, style]}>
      <View style={styles.streets}>
        <Svg width="100%" height="100%" viewBox="0 0 400 224" preserveAspectRatio="xMidYMid slice">
          <Path d="M-20 176c90-30 150 20 240-6s120-60 200-48v120H-20z" fill="#BBD8EA" />
          <Path
            d="M-10 40l430 60M60-10l-30 250M170-10l40 250M330-10l-50 250M-10 130l430-70"
            stroke="#FFFFFF"
            strokeWidth={9}
            fill="none"
          />
        </Svg>
      </View>
      <View style={styles.marker}>
        <Svg width={28} height={36} viewBox="0 0 28 36">
          <Path
            d="M14 35S27 22 27 13.5a13 13 0 0 0-26 0C1 22 14 35 14 35z"
            fill="#E5352B"
            stroke="#FFFFFF"
            strokeWidth={1.5}
          />
          <Circle cx={14} cy={13.5} r={4.5} fill="#FFFFFF" />
        </Svg>
      </View>
      <Text style={styles.caption}>{`${latitude.toFixed(4)}, ${longitude.toFixed(4)}`}</Text>
    </View>
  );
}
