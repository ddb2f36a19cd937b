/*
 * Draws action sheets in the browser as modal menus. The host does not open them itself: it
 * renders whatever the shared openActionSheets list holds, above its children. Each sheet reports
 * through one function, whether an option, the backdrop or a request to close ended it; that
 * function takes the sheet off the list and then calls its callback.
 */
import { type ComponentRef, type ReactElement, useRef, useState } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { DialogBackdrop } from './DialogBackdrop';
import { dialogColors, dialogFont } from './dialogColors';
import { openActionSheets, type OpenActionSheet } from './useActionSheet.web';

/** How long a sheet ignores presses that were meant for the one before it. */
const LATE_PRESS = 500;
/** As for other sheets. */
const TABLET_WIDTH = 768;

/** Must wrap every screen that opens an action sheet. */
export function ActionSheetHost({ isDark, children }: { isDark: boolean; children: ReactElement }) {
  // The list is read through a hook, so opening or closing a sheet anywhere renders the host
  // again.
  return (
    <>
      {children}
      {openActionSheets.useItems().map((sheet, index) => (
        <Sheet key={index} sheet={sheet} isDark={isDark} />
      ))}
    </>
  );
}

/**
 * The modal is permanently visible while mounted. It goes away because choose removes the sheet
 * from the list and the host stops rendering it.
 */
function Sheet({ sheet, isDark }: { sheet: OpenActionSheet; isDark: boolean }) {
  const { options, title, message, cancelButtonIndex, destructiveButtonIndex, disabledButtonIndices } =
    sheet.options;
  const colors = dialogColors(isDark);
  // Accepts one index, several or none: 2 becomes [2], [1, 3] stays as it is, and undefined
  // becomes [undefined], which matches no option.
  const destructive = [destructiveButtonIndex].flat();
  // From 768 on, the card sits in the middle with four round corners; below that it stands at the
  // bottom edge.
  const isWide = useWindowDimensions().width >= TABLET_WIDTH;
  // Receives the focus once the modal is shown. For Delete, Edit, Cancel with index 0 destructive,
  // that is Edit. If every option is destructive or disabled, firstIndex is -1, the ref stays null
  // and nothing is focused.
  const firstOption = useRef<ComponentRef<typeof Pressable>>(null);
  // Who presses Escape and then Enter must not lose anything.
  const firstIndex = options.findIndex(
    (_, index) => !destructive.includes(index) && !disabledButtonIndices?.includes(index),
  );

  // Date.now is passed, not called, so React runs it on mount only and later renders keep that
  // time.
  const [openedAt] = useState(Date.now);
  // The modal is labelled even without a heading: options Edit and Cancel alone give "Edit,
  // Cancel".
  const name = title ?? message ?? options.join(', ');

  // The index is undefined when the sheet is dismissed and names no cancel button, so callbacks
  // must expect that. For a sheet with followsPress, anything within the first 500 ms is dropped,
  // dismissal included: opened at 1000, it ignores a press at 1499 and takes one at 1500.
  function choose(index?: number) {
    if (sheet.options.followsPress && Date.now() - openedAt < LATE_PRESS) return;
    // Closing comes first, so a callback that opens another sheet does so with this one already
    // off the list.
    openActionSheets.close(sheet);
    void sheet.callback(index);
  }

  return (
    <Modal
      transparent
      visible
      aria-label={name}
      animationType="slide"
      onRequestClose={() => choose(cancelButtonIndex)}
      onShow={() => firstOption.current?.focus()}
    >
      <View style={[styles.frame, isWide && styles.wideFrame]}>
        <DialogBackdrop onPress={() => choose(cancelButtonIndex)} />
        <View
          role="menu"
          aria-label={title ?? message}
          style={[styles.card, isWide && styles.wideCard, { backgroundColor: colors.surface }]}
        >
          {title || message ? (
            <View style={[styles.heading, { borderColor: colors.line }]}>
              {title ? <Text style={[styles.title, { color: colors.text }]}>{title}</Text> : null}
              {message ? (
                <Text style={[styles.message, { color: colors.secondaryText }]}>{message}</Text>
              ) : null}
            </View>
          ) : null}
          <ScrollView style={styles.options}>
            {options.map((option, index) => {
              const isDisabled = disabledButtonIndices?.includes(index) ?? false;
              // The cancel option is drawn in the secondary colour below, even if it is also
              // listed as destructive.
              const color = destructive.includes(index) ? colors.destructive : colors.text;
              return (
                <Pressable
                  key={index}
                  ref={index === firstIndex ? firstOption : undefined}
                  role="menuitem"
                  disabled={isDisabled}
                  onPress={() => choose(index)}
                  style={({ pressed }) => [
                    styles.option,
                    pressed && { backgroundColor: colors.pressed },
                    isDisabled && styles.disabled,
                  ]}
                >
                  <Text
                    style={[
                      styles.optionText,
                      { color: index === cancelButtonIndex ? colors.secondaryText : color },
                    ]}
                  >
                    {option}
                  </Text>
                </Pressable>
              );
            })}
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}

/**
 * The card is at most 480 wide and 80% of the frame high. The options do not grow, so a short list
 * keeps the card low, while a long one scrolls inside it. In a window 600 wide, the card is 480
 * wide, centred sideways and at the bottom.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  wideFrame: { justifyContent: 'center' },
  card: {
    width: '100%',
    maxWidth: 480,
    maxHeight: '80%',
    paddingVertical: 8,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  wideCard: { borderRadius: 16 },
  heading: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    gap: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  title: { fontFamily: dialogFont, fontSize: 16, lineHeight: 20, fontWeight: '600' },
  message: { fontFamily: dialogFont, fontSize: 14, lineHeight: 19 },
  options: { flexGrow: 0 },
  option: {
    minHeight: 48,
    paddingHorizontal: 16,
    justifyContent: 'center',
    outlineOffset: -3, // Inside the option, because the list clips its overflow.
  },
  optionText: { fontFamily: dialogFont, fontSize: 16, lineHeight: 22 },
  disabled: { opacity: 0.4 },
});
