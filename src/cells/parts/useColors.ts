import { Colors } from '@/model/colors/Colors';
import {
  followingColor,
  getFreeColors,
  getWashedColor,
  isWashed,
  pickerColors,
} from '@/model/colors/pickerColors';
import { useStores } from '@/stores/useStores';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * The colour palette of fields, and the selected colour, which all colour pickers share.
 * Nothing in this app uses it: see "Agreed names" in docs/architecture.md.
 */
export function useColors() {
  const { fieldStore } = useStores();
  const { main } = useTheme().currentTheme.colors;
  return {
    pickerColors,
    selected: fieldStore.selectedColor,
    setColor: fieldStore.setSelectedColor,
    isSelected: (color: string) => color === fieldStore.selectedColor,
    clearSelected: () => fieldStore.setSelectedColor(undefined),
    /** Returns the selected colour; if there is none, selects the next unused one. */
    next(used: readonly string[]): string {
      const selected = fieldStore.selectedColor ?? getFreeColors(used)[0] ?? Colors.dBlue;
      if (selected !== fieldStore.selectedColor) fieldStore.setSelectedColor(selected);
      return selected;
    },
    /** The colour of text and icons on a given background. */
    background: (color: string) => (isWashed(color) ? main.dark : main.light),
    getFreeColors,
    followingColor,
    getWashedColor,
  };
}
