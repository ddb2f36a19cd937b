import { type ComponentRef, useEffect, useRef } from 'react';
import {
  type AccessibilityActionEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import type { TimeWheelProps } from './TimeWheel.types';

const ROW_HEIGHT = 44;
const VISIBLE_ROWS = 5;
const ROWS_ABOVE = (VISIBLE_ROWS - 1) / 2;
const SETTLING_TIME = 120;
/** In minutes. */
const HALF_DAY = 12 * 60;

const twoDigits = (value: number) => String(value).padStart(2, '0');
const hours24 = Array.from({ length: 24 }, (_, hour) => twoDigits(hour));
const hours12 = ['12', ...Array.from({ length: 11 }, (_, index) => String(index + 1))];
const allMinutes = Array.from({ length: 60 }, (_, minute) => twoDigits(minute));
const halves = ['AM', 'PM'];

const styles = StyleSheet.create({
  wheel: { flexDirection: 'row', justifyContent: 'center', height: ROW_HEIGHT * VISIBLE_ROWS },
  band: {
    position: 'absolute',
    top: ROW_HEIGHT * ROWS_ABOVE,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderRadius: 8,
    opacity: 0.08,
  },
  // In a browser, a wheel that is spun beyond its first row does not close the sheet.
  column: { width: 72, flexGrow: 0, overscrollBehavior: 'contain' } as ViewStyle,
  rows: { paddingVertical: ROW_HEIGHT * ROWS_ABOVE },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 20, lineHeight: 28, fontVariant: ['tabular-nums'] },
  chosenText: { fontSize: 22, fontWeight: '600' },
});

/** Android's picker is a dialog and browsers have none, so both get scrollable lists. */
export function TimeWheel({ minutes, onChange, is12hFormat, textColor, fontFamily, labels }: TimeWheelProps) {
  const hour = Math.floor(minutes / 60);
  return (
    <View style={styles.wheel}>
      <View style={[styles.band, { backgroundColor: textColor }]} />
      <WheelColumn
        label={labels.hours}
        rows={is12hFormat ? hours12 : hours24}
        chosen={is12hFormat ? hour % 12 : hour}
        textColor={textColor}
        fontFamily={fontFamily}
        // Another column may settle before this renders again, so start from the latest time.
        onChoose={(index) =>
          onChange((now) => (is12hFormat && now >= HALF_DAY ? HALF_DAY : 0) + index * 60 + (now % 60))
        }
      />
      <WheelColumn
        label={labels.minutes}
        rows={allMinutes}
        chosen={minutes % 60}
        textColor={textColor}
        fontFamily={fontFamily}
        onChoose={(index) => onChange((now) => now - (now % 60) + index)}
      />
      {is12hFormat ? (
        <WheelColumn
          label="AM, PM"
          rows={halves}
          chosen={minutes < HALF_DAY ? 0 : 1}
          textColor={textColor}
          fontFamily={fontFamily}
          onChoose={(index) => onChange((now) => (now % HALF_DAY) + index * HALF_DAY)}
        />
      ) : null}
    </View>
  );
}

interface WheelColumnProps {
  rows: readonly string[];
  chosen: number;
  onChoose: (index: number) => void;
  textColor: string;
  fontFamily: string;
  label: string;
}

function WheelColumn({ rows, chosen, onChoose, textColor, fontFamily, label }: WheelColumnProps) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** The row that the list shows. */
  const shown = useRef<number>(undefined);
  /** Whether the list moves to a row by itself: those that pass are not chosen. */
  const isGuided = useRef(false);
  const isTurnedByHand = useRef(false);

  useEffect(() => {
    // A flick that chooses the rows it passes must go on, also when they are rendered after it has passed them.
    if (isTurnedByHand.current || shown.current === chosen) return;
    const animated = shown.current !== undefined;
    shown.current = chosen;
    isGuided.current = animated;
    list.current?.scrollTo({ y: chosen * ROW_HEIGHT, animated });
  }, [chosen]);
  useEffect(() => () => clearTimeout(settling.current), []);

  const clamp = (index: number) => Math.min(Math.max(index, 0), rows.length - 1);
  const choose = (index: number) => {
    if (index === shown.current) return;
    isTurnedByHand.current = true;
    shown.current = index;
    onChoose(index);
  };
  // "Done" may be pressed while the wheel still turns, so each row counts at once.
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    const index = clamp(Math.round(y / ROW_HEIGHT));
    if (!isGuided.current) choose(index);
    // Browsers do not tell reliably when scrolling has ended.
    clearTimeout(settling.current);
    settling.current = setTimeout(() => {
      isGuided.current = false;
      choose(index);
      isTurnedByHand.current = false;
      if (y !== index * ROW_HEIGHT) list.current?.scrollTo({ y: index * ROW_HEIGHT });
    }, SETTLING_TIME);
  };
  const goTo = (index: number) => {
    isTurnedByHand.current = false;
    if (index !== chosen) onChoose(index);
  };
  const step = (by: number) => goTo(clamp(chosen + by));
  const keyboard = {
    tabIndex: 0 as const,
    onKeyDown: (event: { key?: string; nativeEvent?: { key?: string }; preventDefault?: () => void }) => {
      const key = event.key ?? event.nativeEvent?.key;
      if (key !== 'ArrowUp' && key !== 'ArrowDown') return;
      event.preventDefault?.();
      step(key === 'ArrowUp' ? -1 : 1);
    },
  };

  return (
    <View
      {...keyboard}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={rows.length - 1}
      aria-valuenow={chosen}
      aria-valuetext={rows[chosen]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        step(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
    >
      <ScrollView
        ref={list}
        style={styles.column}
        contentContainerStyle={styles.rows}
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
        snapToInterval={ROW_HEIGHT}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={handleScroll}
      >
        {rows.map((row, index) => (
          <Pressable key={row} focusable={false} tabIndex={-1} style={styles.row} onPress={() => goTo(index)}>
            <Text
              style={[
                styles.text,
                { color: textColor, fontFamily, opacity: index === chosen ? 1 : 0.4 },
                index === chosen && styles.chosenText,
              ]}
            >
              {row}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}
