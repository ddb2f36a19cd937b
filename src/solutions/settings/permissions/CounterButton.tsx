import { observer } from 'mobx-react-lite';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { ImageArrowCell } from '@/ui/lists/ImageArrowCell';
import { ManagersIcon } from '../settingsIcons';

interface Props {
  name: string;
  counterValue?: number;
  onPress: () => void;
}

/** Opens a list, and shows the number of its entries. */
export const CounterButton = observer(function CounterButton({ name, counterValue = 0, onPress }: Props) {
  const { adaptiveSolutionColor } = useCurrentSolution();
  return (
    <ImageArrowCell
      name={name}
      // As text, because the badge hides the number 0.
      badgeValue={String(counterValue)}
      logoColor={adaptiveSolutionColor}
      hasPaddingBottom={false}
      onPress={onPress}
    >
      <ManagersIcon fill={adaptiveSolutionColor} />
    </ImageArrowCell>
  );
});
