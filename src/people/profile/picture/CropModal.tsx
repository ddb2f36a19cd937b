import { Image } from 'expo-image';
import { useState } from 'react';
import { PanResponder, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { PickedPicture } from '@/platform/filePicker';
import { Touchable } from '@/ui/buttons/Touchable';
import { getFingerDistance } from '@/ui/files/preview/ZoomView';
import { MinusCircleIcon, PlusCircleIcon } from '@/ui/icons/icons';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { type CropArea, getLargestArea, moveArea, zoomArea } from './cropArea';

const CIRCLE = 260;
/** Wide enough to cover everything beside the circle. */
const SHADE = 400;
const ZOOM_STEP = 1.25;

const useStyles = makeStyles(() => ({
  frame: { height: CIRCLE + 60, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  circle: { width: CIRCLE, height: CIRCLE },
  picture: { position: 'absolute' },
  shade: {
    position: 'absolute',
    top: -SHADE,
    left: -SHADE,
    width: CIRCLE + 2 * SHADE,
    height: CIRCLE + 2 * SHADE,
    borderWidth: SHADE,
    borderRadius: CIRCLE / 2 + SHADE,
    borderColor: 'rgba(0, 0, 0, 0.55)',
  },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 40, padding: 20 },
}));

type Props = {
  picture: PickedPicture | undefined;
  onClose: () => void;
  onCropped: (picture: PickedPicture, area: CropArea) => void;
};

/** Chooses the part of a picture that its circle shows. */
export function CropModal({ picture, onClose, onCropped }: Props) {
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

/** One finger moves the picture, two zoom it. */
function createGestures(change: (update: (area: CropArea) => CropArea) => void, picture: PickedPicture) {
  let last = { dx: 0, dy: 0, distance: 0 };
  return PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      last = { dx: 0, dy: 0, distance: 0 };
    },
    onPanResponderMove: (event, { dx, dy }) => {
      const distance = getFingerDistance(event);
      const before = last;
      last = { dx, dy, distance };
      if (distance && before.distance) {
        change((area) => zoomArea(area, distance / before.distance, picture));
      } else if (!distance && !before.distance) {
        change((area) => {
          const scale = area.side / CIRCLE;
          return moveArea(area, (before.dx - dx) * scale, (before.dy - dy) * scale, picture);
        });
      }
    },
  }).panHandlers;
}

function Cropper({ picture, onClose, onCropped }: Props & { picture: PickedPicture }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { link } = useTheme().currentTheme.accents;
  const [area, setArea] = useState(() => getLargestArea(picture));
  const [panHandlers] = useState(() => createGestures(setArea, picture));
  const scale = CIRCLE / area.side;
  return (
    <>
      <ModalHeader
        title={t('public-user-profile.update-image.title')}
        headerColor={link}
        onCancel={onClose}
        rightComponent="done"
        onClose={() => onCropped(picture, area)}
      />
      <View testID="crop-frame" {...panHandlers} style={styles.frame}>
        <View pointerEvents="none" style={styles.circle}>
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
          onPress={() => setArea(zoomArea(area, 1 / ZOOM_STEP, picture))}
        >
          <MinusCircleIcon size={32} fill={link} />
        </Touchable>
        <Touchable
          accessibilityLabel={t('accessibility.increase')}
          hitSlop={12}
          onPress={() => setArea(zoomArea(area, ZOOM_STEP, picture))}
        >
          <PlusCircleIcon size={32} fill={link} />
        </Touchable>
      </View>
    </>
  );
}
