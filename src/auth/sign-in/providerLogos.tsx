import Svg, { Path, Rect } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

export function GoogleLogo() {
  return (
    <Svg width={24} height={24} viewBox="0 0 48 48" aria-hidden>
      <Path
        fill="#4285F4"
        d="M45.1 24.5c0-1.6-.1-2.8-.4-4H24v7.4h12.1c-.2 1.9-1.5 4.7-4.4 6.6l6.8 5.3c4.2-3.8 6.6-9.3 6.6-15.3z"
      />
      <Path
        fill="#34A853"
        d="M24 46c5.9 0 10.9-1.9 14.5-5.3l-6.8-5.3c-1.8 1.3-4.3 2.2-7.7 2.2-5.8 0-10.7-3.8-12.4-9.1l-7.1 5.5C8.1 41.1 15.4 46 24 46z"
      />
      <Path
        fill="#FBBC05"
        d="M11.6 28.4c-.5-1.4-.7-2.9-.7-4.4s.3-3 .7-4.4l-7.1-5.5C3 17.1 2 20.4 2 24s.9 6.9 2.5 9.9z"
      />
      <Path
        fill="#EA4335"
        d="M24 10.5c4.1 0 6.9 1.8 8.5 3.3l6.2-6.1C34.9 4.2 29.9 2 24 2 15.4 2 8.1 6.9 4.5 14.1l7.1 5.5C13.3 14.3 18.2 10.5 24 10.5z"
      />
    </Svg>
  );
}

export function OfficeLogo() {
  return (
    <Svg width={20} height={24} viewBox="0 0 20 24" aria-hidden>
      <Rect x={0} y={2} width={9.4} height={9.4} fill="#F25022" />
      <Rect x={10.6} y={2} width={9.4} height={9.4} fill="#7FBA00" />
      <Rect x={0} y={12.6} width={9.4} height={9.4} fill="#00A4EF" />
      <Rect x={10.6} y={12.6} width={9.4} height={9.4} fill="#FFB900" />
    </Svg>
  );
}

export function AppleLogo() {
  const { colors } = useTheme().currentTheme;
  return (
    <Svg width={22} height={26} viewBox="0 0 22 26" aria-hidden>
      <Path
        fill={colors.texts.regular}
        d="M18.2 13.8c0-3 2.5-4.5 2.6-4.6-1.4-2.1-3.6-2.4-4.4-2.4-1.9-.2-3.6 1.1-4.6 1.1-.9 0-2.4-1.1-3.9-1C5.900 6.900 4 8.100 3 9.900c-2.100 3.700-.5 9.100 1.500 12.100 1 1.500 2.200 3.100 3.800 3 1.500-.1 2.100-1 3.900-1s2.400 1 3.900.9c1.600 0 2.700-1.500 3.700-2.900 1.200-1.700 1.600-3.300 1.700-3.400-.1 0-3.300-1.200-3.300-4.800zM15.200 5c.8-1 1.400-2.400 1.200-3.800-1.200.1-2.700.8-3.500 1.800-.8.900-1.500 2.300-1.300 3.700 1.400.1 2.800-.7 3.600-1.700z"
      />
    </Svg>
  );
}
