import { observer } from 'mobx-react-lite';
import { Text } from 'react-native';
import { useCurrentSolution } from '@/stores/useCurrentSolution';

/** The icon of the "add record" button, for use within a text. */
export const TextPlusIcon = observer(function TextPlusIcon() {
  const { adaptiveSolutionColor } = useCurrentSolution();
  return <Text style={{ fontSize: 20, color: adaptiveSolutionColor }}>{'\u2295'}</Text>;
});
