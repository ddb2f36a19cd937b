import { observer } from 'mobx-react-lite';
import { type ReactNode, type RefObject, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import type { RecordModel } from '@/model/records/RecordModel';
import { haptics } from '@/platform/haptics';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useLatest } from '@/utils/useLatest';
import { type BoardLayout, CARD_INSET, findPlaceAt, getCardPosition, getSectionTop } from './boardLayout';
import type { BoardScrollerHandle } from './BoardScroller.types';
import { DragArea } from './DragArea';
import type { Point } from './DragArea.types';
import type { KanbanDataModel } from './kanbanData';
import { canMoveTo, findCard, getMove, type KanbanMove, type KanbanPlace } from './kanbanMoves';

/** What is visible of the board, without the column headers. */
export interface Sight {
  left: number;
  top: number;
  width: number;
  height: number;
}

interface Props {
  data: KanbanDataModel;
  layout: BoardLayout;
  /** The height of the column headers. */
  headersHeight: number;
  /** The part of a card that cannot be dragged, because its images are swiped. */
  coverHeight: number;
  sight: RefObject<Sight>;
  scroller: RefObject<BoardScrollerHandle | null>;
  canDrag(record?: RecordModel): boolean;
  onMove(move: KanbanMove): void;
  renderCard(record: RecordModel): ReactNode;
  children: ReactNode;
}

/** The gap between two cards where the dragged card would go; `gap` counts all cards of the cell. */
interface Target extends KanbanPlace {
  gap: number;
}

/** The board scrolls while the pointer is this close to an edge. */
const EDGE = 56;
/** At the very edge, it scrolls by what is visible of it in this many milliseconds. */
const FULL_LENGTH_TIME = 800;

/** Changes when the board gets other columns or swimlanes. */
const getGroupValues = ({ columns, sections }: KanbanDataModel) =>
  JSON.stringify([columns, sections].map((groups) => groups.map((group) => group.defaultValue)));

/** How far to scroll, after so many milliseconds. */
function getScrollStep(position: number, length: number, elapsed: number): number {
  const depth = Math.max(EDGE - position, position - length + EDGE, 0);
  const step = (Math.min(1, depth / EDGE) * length * elapsed) / FULL_LENGTH_TIME;
  return position < EDGE ? -step : step;
}

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  layer: { position: 'absolute', right: 0, bottom: 0, left: 0, overflow: 'hidden' },
  left: {
    position: 'absolute',
    borderRadius: 8,
    opacity: 0.7,
    backgroundColor: isLightTheme ? colors.container.background : colors.main.dark,
  },
  cell: { position: 'absolute', borderWidth: 2, borderRadius: 8 },
  gap: { position: 'absolute', height: 4, borderRadius: 2 },
  dragged: {
    position: 'absolute',
    top: 0,
    left: 0,
    borderRadius: 8,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.28)',
  },
}));

/** Lets members drag cards. Only this layer re-renders during a drag, not the board in `children`. */
export const BoardDrag = observer(function BoardDrag(props: Props) {
  const { data, layout, headersHeight, canDrag, renderCard, children } = props;
  const styles = useStyles();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const groups = useMemo(() => getGroupValues(data), [data]);
  const [held, setHeld] = useState<{ record: RecordModel; groups: string }>();
  // When a column appears or disappears, the others move. The drag ends, or the card could be dropped on a wrong one.
  const dragged = held?.groups === groups ? held.record : undefined;
  const [target, setTarget] = useState<Target>();
  const [position] = useState(() => new Animated.ValueXY());
  const [scrolled] = useState(() => new Animated.ValueXY());
  const pointer = useRef<Point>({ x: 0, y: 0 });
  /** Where the pointer holds the card. */
  const grip = useRef<Point>({ x: 0, y: 0 });
  const latest = useLatest(props);

  const toBoard = ({ x, y }: Point): Point => {
    const { left, top } = latest.current.sight.current;
    return { x: x + left, y: y - latest.current.headersHeight + top };
  };

  const findTarget = (record: RecordModel): Target | undefined => {
    const { data: board, layout: places, sight } = latest.current;
    const { x, y } = pointer.current;
    const { width, height } = sight.current;
    const from = findCard(board, record.id);
    if (!from || x < 0 || y < 0 || x > width || y > height + latest.current.headersHeight) return undefined;
    const point = toBoard(pointer.current);
    const { section, column } = findPlaceAt(places, point.x, point.y);
    const count = board.cells[section]?.[column]?.length;
    const isFolded = places.heights[section] === 0;
    if (count === undefined || isFolded || !canMoveTo(board, from, { section, column, row: 0 }))
      return undefined;
    const row = Math.round((point.y - getSectionTop(places, section)) / places.slotHeight);
    const gap = Math.min(Math.max(row, 0), count);
    const isBelowItself = section === from.section && column === from.column && gap > from.row;
    return { section, column, gap, row: isBelowItself ? gap - 1 : gap };
  };

  const follow = (record: RecordModel, elapsed: number) => {
    const { data: board, layout: places, sight, scroller, headersHeight: offset } = latest.current;
    const { x, y } = pointer.current;
    const { width, height, left, top } = sight.current;
    // Not to the button that adds a column: the last column would move away from below the card.
    const hiddenColumns = Math.max(0, board.columns.length * places.columnWidth - left - width);
    const stepX = Math.min(getScrollStep(x, width, elapsed), hiddenColumns);
    const stepY = getScrollStep(y - offset, height, elapsed);
    if (stepX || stepY) scroller.current?.scrollBy(stepX, stepY);
    position.setValue({ x: x - grip.current.x, y: y - grip.current.y });
    scrolled.setValue({ x: -left, y: -top });
    const next = findTarget(record);
    setTarget((now) =>
      now?.section === next?.section && now?.column === next?.column && now?.gap === next?.gap ? now : next,
    );
  };
  const latestFollow = useLatest(follow);
  useEffect(() => {
    if (!dragged) return undefined;
    let last = performance.now();
    let frame = requestAnimationFrame(function step() {
      const now = performance.now();
      latestFollow.current(dragged, now - last);
      last = now;
      frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [dragged, latestFollow]);

  const start = (point: Point): boolean => {
    const { x, y } = toBoard(point);
    const place = findPlaceAt(layout, x, y);
    const record = data.cells[place.section]?.[place.column]?.[place.row];
    if (!record || point.y < headersHeight || layout.heights[place.section] === 0) return false;
    const corner = getCardPosition(layout, place);
    const held = { x: x - corner.left, y: y - corner.top };
    const isOnCard =
      held.x >= 0 &&
      held.x <= layout.columnWidth - 2 * CARD_INSET &&
      held.y >= props.coverHeight &&
      held.y <= layout.cardHeight;
    if (!isOnCard || !canDrag(record)) return false;
    haptics.select();
    grip.current = held;
    pointer.current = point;
    position.setValue({ x: point.x - held.x, y: point.y - held.y });
    setHeld({ record, groups });
    return true;
  };
  const stop = () => {
    setHeld(undefined);
    setTarget(undefined);
  };
  const drop = () => {
    const place = dragged && findTarget(dragged);
    const move = place && getMove(data, dragged.id, place);
    stop();
    if (move) props.onMove(move);
  };

  const from = dragged && findCard(data, dragged.id);
  const cardWidth = layout.columnWidth - 2 * CARD_INSET;
  return (
    <DragArea
      isEnabled={canDrag()}
      onStart={start}
      onMove={(point) => {
        pointer.current = point;
      }}
      onDrop={drop}
      onCancel={stop}
    >
      {children}
      {dragged ? (
        <View pointerEvents="none" style={[styles.layer, { top: headersHeight }]}>
          <Animated.View style={{ transform: scrolled.getTranslateTransform() }}>
            {from ? (
              <View
                style={[
                  styles.left,
                  { width: cardWidth, height: layout.cardHeight, ...getCardPosition(layout, from) },
                ]}
              />
            ) : null}
            {target ? (
              <>
                <View
                  testID="kanban-drop-target"
                  style={[
                    styles.cell,
                    {
                      left: target.column * layout.columnWidth + CARD_INSET / 3,
                      top: getSectionTop(layout, target.section),
                      width: layout.columnWidth - (2 * CARD_INSET) / 3,
                      height: layout.heights[target.section],
                      borderColor: color,
                    },
                  ]}
                />
                <View
                  style={[
                    styles.gap,
                    {
                      left: target.column * layout.columnWidth + CARD_INSET,
                      top:
                        getSectionTop(layout, target.section) +
                        target.gap * layout.slotHeight +
                        CARD_INSET / 2 -
                        2,
                      width: cardWidth,
                      backgroundColor: color,
                    },
                  ]}
                />
              </>
            ) : null}
          </Animated.View>
        </View>
      ) : null}
      {dragged ? (
        <Animated.View
          testID="dragged-card"
          pointerEvents="none"
          style={[styles.dragged, { transform: [...position.getTranslateTransform(), { rotate: '2deg' }] }]}
        >
          {renderCard(dragged)}
        </Animated.View>
      ) : null}
    </DragArea>
  );
});
