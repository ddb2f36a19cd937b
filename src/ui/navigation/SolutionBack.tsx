import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { NavigationBack } from './NavigationBack';

interface Props {
  onPress?: () => void;
  leftMargin?: number;
}

/**
 * The back arrow in the current solution's colour; renders nothing when there is nothing to go back to.
 * Nothing in this app uses it: see "Agreed names" in docs/architecture.md.
 */
export const SolutionBack = observer(function SolutionBack({ onPress, leftMargin }: Props) {
  const navigation = useNavigation();
  const { adaptiveSolutionColor, isLightTheme, theme } = useAdaptiveSolutionColor();
  if (!navigation.canGoBack()) return null;
  return (
    <NavigationBack
      leftMargin={leftMargin}
      color={isLightTheme ? theme.colors.main.light : adaptiveSolutionColor}
      onPress={onPress ?? navigation.goBack}
    />
  );
});
