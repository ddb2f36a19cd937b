import { withAlpha } from '../theme/colors';
import { readableColor } from '../theme/readableColor';
import { useTheme } from '../theme/useTheme';
import { Badge, type BadgeProps } from './Badge';

type Props = Pick<BadgeProps, 'value' | 'style'> & { color: string };

/** A count in a colour, on a pale background of the same colour. */
export function TintedBadge({ color, ...props }: Props) {
  const { currentTheme } = useTheme();
  return (
    <Badge {...props} color={readableColor(color, currentTheme)} backgroundColor={withAlpha(color, 0.12)} />
  );
}
