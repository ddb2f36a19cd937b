import { Platform } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '../buttons/Touchable';

interface Props {
  onPress?: () => void;
  color?: string;
  leftMargin?: number;
}

/** In the headers that the system draws, which have a margin of their own; those in browsers have none. */
export const MARGIN_IN_HEADER = Platform.select({ web: 10, default: 0 });

/** The back arrow of a screen's header. */
export function NavigationBack({ onPress, color = 'white', leftMargin = 10 }: Props) {
  const { t } = useTranslation();
  return (
    <Touchable
      testID="navigation-back"
      accessibilityLabel={t('accessibility.back')}
      hitSlop={10}
      onPress={onPress}
      activeOpacity={0.5}
      style={{
        width: 30,
        height: 30,
        marginLeft: leftMargin,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Svg width={12} height={20} viewBox="0 0 12 20" aria-hidden>
        <Path d="M10.2 0 12 1.8 3.7 10l8.3 8.2L10.2 20 0 10z" fill={color} />
      </Svg>
    </Touchable>
  );
}
