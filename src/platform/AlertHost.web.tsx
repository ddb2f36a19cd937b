/*
 * Draws the alerts in `openAlerts` as modal dialogs in the browser. `Alert.alert` puts an alert
 * into that shared list, `AlertHost` renders a dialog for it, and a button, the backdrop or Escape
 * takes it out again. A dialog holds no open or closed state itself, so it goes away only when its
 * alert leaves the list. Each way out closes the alert first and then runs the callback that
 * belongs to the answer.
 */
import { useId, useRef, type ComponentRef } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { openAlerts, type AlertButton, type OpenAlert } from './Alert.web';
import { DialogBackdrop } from './DialogBackdrop';
import { dialogColors, dialogFont } from './dialogColors';

/** Renders the open alerts. Mount it once, above everything that may show one. */
export function AlertHost({ isDark }: { isDark: boolean }) {
  // The position is the key, so when a lower alert closes, the dialogs above it are reused for
  // other alerts. `AlertDialog` must therefore keep no state that belongs to one alert.
  return openAlerts
    .useItems()
    .map((alert, index) => <AlertDialog key={index} alert={alert} isDark={isDark} />);
}

function AlertDialog({ alert, isDark }: { alert: OpenAlert; isDark: boolean }) {
  const { title, message, buttons, options } = alert;
  const colors = dialogColors(isDark);
  const titleId = useId();
  const messageId = useId();
  const firstButton = useRef<ComponentRef<typeof Pressable>>(null);
  // One or two short labels share a row; a third button or a label of more than 16 characters
  // stacks them all. "OK" and "Cancel" stay side by side, while "Discard all changes", with 19
  // characters, puts both in a column.
  const isStacked = buttons.length > 2 || buttons.some(({ text = '' }) => text.length > 16);

  function press(button: AlertButton) {
    // Closed before the callback, so that an `onPress` that throws cannot keep the dialog open,
    // and one that shows another alert does so after this one was closed.
    openAlerts.close(alert);
    button.onPress?.();
  }

  function dismiss() {
    // Without `cancelable`, which is unset by default, a click on the backdrop does nothing.
    if (!options.cancelable) return;
    openAlerts.close(alert);
    options.onDismiss?.();
  }

  /** As in the browser's own dialogs, Escape gives the answer that changes nothing. */
  function answerEscape() {
    // A single button counts as harmless whatever its style. Of "Delete" and a "Cancel" with the
    // cancel style, Escape presses "Cancel"; with two buttons and no such style it does nothing. A
    // cancelable alert is dismissed instead, so `onDismiss` runs and no button's `onPress`.
    const harmless = buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel');
    if (harmless && !options.cancelable) press(harmless);
    else dismiss();
  }

  // The focus moves to the first button only once the modal is shown, so that the keyboard can
  // answer at once. The description is referenced only when there is a message, because otherwise
  // no element has that id.
  return (
    <Modal
      transparent
      visible
      animationType="fade"
      onRequestClose={answerEscape}
      onShow={() => firstButton.current?.focus()}
    >
      <View style={styles.backdrop}>
        <DialogBackdrop onPress={dismiss} />
        <View
          role="alertdialog"
          aria-labelledby={titleId}
          {...{ 'aria-describedby': message ? messageId : undefined }}
          style={[styles.card, { backgroundColor: colors.surface }]}
        >
          <ScrollView style={styles.scroller} contentContainerStyle={styles.texts}>
            <Text id={titleId} style={[styles.title, { color: colors.text }]}>
              {title}
            </Text>
            {message ? (
              <Text id={messageId} style={[styles.message, { color: colors.text }]}>
                {message}
              </Text>
            ) : null}
          </ScrollView>
          <View style={isStacked ? styles.column : styles.row}>
            {buttons.map((button, index) => (
              <Pressable
                key={index}
                ref={index === 0 ? firstButton : undefined}
                accessibilityRole="button"
                onPress={() => press(button)}
                style={({ pressed }) => [
                  styles.button,
                  !isStacked && styles.sharedRow,
                  { borderColor: colors.line, backgroundColor: pressed ? colors.pressed : undefined },
                  !isStacked && index > 0 && styles.secondInRow,
                ]}
              >
                <Text
                  style={[
                    styles.buttonText,
                    { color: button.style === 'destructive' ? colors.destructive : colors.action },
                    button.style !== 'cancel' && styles.strong,
                  ]}
                >
                  {button.text}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </Modal>
  );
}

/**
 * The scroller takes no more height than its texts need, so short alerts stay small. Once the card
 * reaches 90% of the height, a long message scrolls and the buttons stay in sight.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  card: { width: '100%', maxWidth: 320, maxHeight: '90%', borderRadius: 14, overflow: 'hidden' },
  scroller: { flexGrow: 0 },
  texts: { paddingHorizontal: 20, paddingVertical: 20, gap: 6 },
  title: { fontFamily: dialogFont, fontSize: 17, lineHeight: 22, fontWeight: '600', textAlign: 'center' },
  message: { fontFamily: dialogFont, fontSize: 14, lineHeight: 19, textAlign: 'center' },
  row: { flexDirection: 'row' },
  column: { flexDirection: 'column' },
  button: {
    minHeight: 48,
    padding: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    outlineOffset: -3, // Inside the button, because the card clips its overflow.
  },
  sharedRow: { flex: 1 },
  secondInRow: { borderLeftWidth: StyleSheet.hairlineWidth },
  buttonText: { fontFamily: dialogFont, fontSize: 16, lineHeight: 20, textAlign: 'center' },
  strong: { fontWeight: '600' },
});
