/** For views inside of a pressable one: in a browser, clicks on them would press that too. */
export const keepClicks = {
  onClick: (event: { stopPropagation: () => void }) => event.stopPropagation(),
} as object;
