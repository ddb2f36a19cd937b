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

/** The palette from which fields take their colours, and the choice that all colour pickers share. */
export function useColors() {
  const { fieldStore } = useStores();
  const { main } = useTheme().currentTheme.colors;
  return {
    pickerColors,
    selected: fieldStore.selectedColor,
    setColor: fieldStore.setSelectedColor,
    isSelected: (color: string) => color === fieldStore.selectedColor,
    clearSelected: () => fieldStore.setSelectedColor(undefined),
    /** Selects the next free colour unless one is selected already, and gives the selected one. */
    next(used: readonly string[]): string {
      const selected = fieldStore.selectedColor ?? getFreeColors(used)[0] ?? Colors.dBlue;
      if (selected !== fieldStore.selectedColor) fieldStore.setSelectedColor(selected);
      return selected;
    },
    /** The colour of texts and icons on that colour. */
    background: (color: string) => (isWashed(color) ? main.dark : main.light),
    getFreeColors,
    followingColor,
    getWashedColor,
  };
}
