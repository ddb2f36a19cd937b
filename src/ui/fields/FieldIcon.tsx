/*
 * Looks up the drawing for a field type and fills it with the given colour or, failing that, the
 * solution's.
 */
import { observer } from 'mobx-react-lite';
import { FieldType } from '@/model/fields/FieldType';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import type { IconProps } from '../icons/icons';
import { getFieldIcon } from './fieldIcons';

type Props = Omit<IconProps, 'fill'> & {
  fieldType?: FieldType;
  /** Defaults to the current solution's colour. */
  primaryColor?: string;
};

export const FieldIcon = observer(function FieldIcon({
  fieldType = FieldType.textfield,
  width = 12,
  height = 12,
  primaryColor,
}: Props) {
  // Read even when `primaryColor` is given, because a hook must run on each render.
  const { adaptiveSolutionColor } = useCurrentSolution();
  const Drawing = getFieldIcon(fieldType);
  return <Drawing width={width} height={height} fill={primaryColor ?? adaptiveSolutionColor} />;
});
