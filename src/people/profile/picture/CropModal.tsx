/*
 * Shows a picked picture behind a round opening and lets the member drag, pinch, press buttons or
 * use arrow keys to choose what the circle shows. The state is one `CropArea` in pixels of the
 * picture, while the gestures and keys arrive in pixels of the window, so movements are converted
 * on the way in and the picture's position on the way out. `moveArea` and `zoomArea` keep the area
 * inside the picture. "Done" hands the picture and its area to `onCropped`; the picture itself is
 * not altered here.
 */
import { Image } from 'expo-image';
import { type RefObject, useState } from 'react';
import { PanResponder, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { PickedPicture } from '@/platform/filePicker';
import { Touchable } from '@/ui/buttons/Touchable';
import { getFingerDistance } from '@/ui/files/preview/ZoomView';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { useUnsaved } from '@/ui/hooks/useUnsaved';
import { MinusCircleIcon, PlusCircleIcon } from '@/ui/icons/icons';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { useLatest } from '@/utils/useLatest';
import { type CropArea, getLargestArea, moveArea, zoomArea } from './cropArea';

/**
 * The circle takes the height that is left, between these limits: a window 400 high gives 150, one
 * of 300 gives 90, and one of 800 gives 260.
 */
const LARGEST_CIRCLE = 260;
const SMALLEST_CIRCLE = 90;
/** What the sheet needs above and below the circle. */
const HEIGHT_AROUND = 250;
/** Wide enough to cover everything beside the circle. */
const SHADE = 400;
/**
 * Zooming out uses 1 / 1.25 = 0.8, so that one press undoes the other unless a limit was reached.
 */
const ZOOM_STEP = 1.25;
/** How far an arrow key moves the picture, in pixels of the window. */
const KEY_STEP = 10;

/**
 * The picture moves against the arrow: with ArrowRight it goes left, so the circle gets to what
 * lies further right.
 */
const arrows: Record<string, [x: number, y: number] | undefined> = {
  ArrowLeft: [KEY_STEP, 0],
  ArrowRight: [-KEY_STEP, 0],
  ArrowUp: [0, KEY_STEP],
  ArrowDown: [0, -KEY_STEP],
};

/**
 * The shade is a border, not a fill. Its box reaches `SHADE` beyond the circle on all sides, so
 * the inner edge has a radius of 530 - 400 = 130 and leaves the circle of 260 clear. The frame
 * cuts off what sticks out.
 */
const useStyles = makeStyles(() => ({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 30,
    overflow: 'hidden',
    outlineOffset: -2,
  },
  picture: { position: 'absolute' },
  shade: {
    position: 'absolute',
    top: -SHADE,
    left: -SHADE,
    right: -SHADE,
    bottom: -SHADE,
    borderWidth: SHADE,
    borderRadius: LARGEST_CIRCLE / 2 + SHADE,
    borderColor: 'rgba(0, 0, 0, 0.55)',
  },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 40, padding: 20 },
}));

type Props = {
  picture: PickedPicture | undefined;
  onClose: () => void;
  /** The sheet stays open when this rejects. */
  onCropped: (picture: PickedPicture, area: CropArea) => Promise<void>;
};

/** Chooses the part of a picture that its circle shows. */
export function CropModal({ picture, onClose, onCropped }: Props) {
  // `Cropper` is mounted only while there is a picture, so its area starts afresh whenever the
  // sheet opens with one.
  return (
    <ModalWrapper
      testId="crop-modal"
      isVisible={picture !== undefined}
      onClose={onClose}
      isDefaultPaddings={false}
      swipeDirection={[]}
    >
      {picture ? <Cropper picture={picture} onClose={onClose} onCropped={onCropped} /> : null}
    </ModalWrapper>
  );
}

interface Changes {
  /** By pixels of the window. */
  move: (dx: number, dy: number) => void;
  /**
   * A factor above 1 enlarges the picture, one below 1 makes it smaller.
   */
  zoom: (factor: number) => void;
}

/** One finger moves the picture, two zoom it. */
function createGestures(changes: RefObject<Changes>) {
  // `dx` and `dy` count from the start of the gesture, so the previous totals are kept to get the
  // step since the last event. A distance of 0 stands for no pinch.
  let last = { dx: 0, dy: 0, distance: 0 };
  return PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Keeps a drag that has begun from being handed to another responder that asks for it.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      last = { dx: 0, dy: 0, distance: 0 };
    },
    onPanResponderMove: (event, { dx, dy }) => {
      const distance = getFingerDistance(event);
      const before = last;
      last = { dx, dy, distance };
      // Fingers going from 100 to 150 apart zoom by 1.5. When a second finger comes or goes, one
      // of the two distances is 0 and neither branch runs: the picture doesn't jump, and the next
      // event continues from the new values.
      if (distance && before.distance) {
        changes.current.zoom(distance / before.distance);
      } else if (!distance && !before.distance) {
        changes.current.move(dx - before.dx, dy - before.dy);
      }
    },
  }).panHandlers;
}

function Cropper({ picture, onClose, onCropped }: Props & { picture: PickedPicture }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { link } = useTheme().currentTheme.accents;
  const [area, setArea] = useState(() => getLargestArea(picture));
  const { isSaving, saveAndClose } = useSaveAndClose(onClose);
  // Otherwise Escape would close the sheet, and the picture would be published all the same.
  useUnsaved(isSaving);
  const { height } = useWindowDimensions();
  const circle = Math.min(Math.max(height - HEIGHT_AROUND, SMALLEST_CIRCLE), LARGEST_CIRCLE);
  // Works on the present state, not on the rendered `area`, so that several events before a render
  // add up.
  const zoom = (factor: number) => setArea((present) => zoomArea(present, factor, picture));
  const move = (dx: number, dy: number) =>
    setArea((present) => {
      // With a side of 600 in a circle of 260, dragging 26 to the right moves the area 60 picture
      // pixels to the left. The sign turns because the picture moves, not the circle.
      const pixels = present.side / circle;
      return moveArea(present, -dx * pixels, -dy * pixels, picture);
    });
  // The gesture handlers are created once, but `move` and `zoom` depend on the circle's present
  // size, so the handlers reach them through a ref.
  const changes = useLatest({ move, zoom });
  // A new responder on each render would lose `last` in the middle of a gesture.
  const [panHandlers] = useState(() => createGestures(changes));
  const keyboard = {
    tabIndex: 0 as const,
    onKeyDown(event: { key?: string; preventDefault?: () => void }) {
      const step = arrows[event.key ?? ''];
      // Other keys keep their usual effect, such as Tab for leaving the frame.
      if (!step) return;
      event.preventDefault?.();
      move(...step);
    },
  };
  // Window pixels per picture pixel. For a picture of 1000 x 600 with the area at x 200 and side
  // 600, a circle of 240 gives 0.4: the picture is drawn 400 x 240 and starts at -80.
  const scale = circle / area.side;
  return (
    <>
      <ModalHeader
        title={t('public-user-profile.update-image.title')}
        headerColor={link}
        onCancel={onClose}
        rightComponent="done"
        onClose={() => void saveAndClose(() => onCropped(picture, area))}
      />
      <View
        testID="crop-frame"
        role="group"
        aria-label={t('accessibility.move', { name: t('public-user-profile.update-image.title') })}
        {...keyboard}
        {...panHandlers}
        style={styles.frame}
      >
        <View pointerEvents="none" style={{ width: circle, height: circle }}>
          <Image
            accessibilityLabel=""
            source={picture.uri}
            contentFit="fill"
            style={[
              styles.picture,
              {
                left: -area.x * scale,
                top: -area.y * scale,
                width: picture.width * scale,
                height: picture.height * scale,
              },
            ]}
          />
          <View style={styles.shade} />
        </View>
      </View>
      <View style={styles.buttons}>
        <Touchable
          accessibilityLabel={t('accessibility.decrease')}
          hitSlop={12}
          onPress={() => zoom(1 / ZOOM_STEP)}
        >
          <MinusCircleIcon size={32} fill={link} />
        </Touchable>
        <Touchable
          accessibilityLabel={t('accessibility.increase')}
          hitSlop={12}
          onPress={() => zoom(ZOOM_STEP)}
        >
          <PlusCircleIcon size={32} fill={link} />
        </Touchable>
      </View>
    </>
  );
}
