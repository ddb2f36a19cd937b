import Svg, { Circle, Path } from 'react-native-svg';
import { Colors } from '@/model/colors/Colors';
import { icon, line } from '@/ui/icons/icons';

export const EditIcon = icon('EditIcon', line('M4 20h4L19 9l-4-4L4 16zM13 7l4 4', 1.8));
export const EmailIcon = icon('EmailIcon', line('M3.5 6h17v12h-17zM4 6.5l8 6.5 8-6.5', 1.8), 16);
export const ReactionIcon = icon(
  'ReactionIcon',
  line('M19.5 10a8.5 8.5 0 1 1-6-5.9M9 10v.5M14.5 10v.5M8.5 14.5a4 4 0 0 0 7 0M19 2v6M16 5h6', 1.8),
);

export function ResolvedMark() {
  return (
    <Svg width={20} height={20} viewBox="0 0 20 20" aria-hidden>
      <Circle cx={10} cy={10} r={10} fill={Colors.dGreen} />
      <Path
        d="M5.5 10.3l3 3 6-6.3"
        stroke="#FFFFFF"
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
}
