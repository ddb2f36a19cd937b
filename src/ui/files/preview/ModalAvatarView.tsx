/*
 * Shows the picture from the route's params on a full screen, below a header with a cancel button.
 * The address comes from the file's handle and the access data in the member store, which is read
 * during render, so the component is an observer. The image's own load events switch a spinner
 * that lies over it. Cancelling and closing the dialog both navigate back.
 */
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { useParams } from '@/navigation/useParams';
import type { FileObject } from '@/utils/FileObject';
import { LoaderWrapper } from '../../feedback/LoaderWrapper';
import { LogoSpinner } from '../../feedback/LogoSpinner';
import { useRoomForBars } from '../../hooks/useRoomForBars';
import { FullScreenDialog } from '../../sheets/FullScreenDialog';
import { makeStyles } from '../../theme/makeStyles';
import { PreviewHeader } from './PreviewHeader';
import { useFileAddress } from './useFileAddress';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    modalAvatarView: { file: FileObject };
  }
}

const useStyles = makeStyles(() => ({
  screen: { backgroundColor: Colors.imagePreviewBackground },
  picture: { flex: 1 },
}));

/** A member's profile picture in full screen. */
export const ModalAvatarView = observer(function ModalAvatarView() {
  const { file } = useParams('modalAvatarView');
  const styles = useStyles();
  const navigation = useNavigation();
  const roomForBars = useRoomForBars();
  // The file previews leave the format out to get the original file; here a jpg is requested.
  const address = useFileAddress(file.handle, 'jpg');
  // Starts as false, so the spinner waits for the image to report that loading has begun.
  // expo-image calls onLoadEnd after a failure as well as after a success, so a picture that can't
  // be loaded doesn't leave the spinner turning.
  const [isLoading, setIsLoading] = useState(false);
  const close = () => navigation.goBack();
  return (
    <FullScreenDialog
      aria-label={file.metadata.filename}
      onClose={close}
      style={[styles.screen, roomForBars]}
    >
      <PreviewHeader onCancel={close} />
      <View style={styles.picture}>
        <Image
          testID="picture-viewer"
          accessibilityLabel={file.metadata.filename}
          source={address}
          contentFit="contain"
          onLoadStart={() => setIsLoading(true)}
          onLoadEnd={() => setIsLoading(false)}
          style={styles.picture}
        />
        {isLoading ? (
          <LoaderWrapper testID="image-loader" backgroundColor="transparent">
            <LogoSpinner />
          </LoaderWrapper>
        ) : null}
      </View>
    </FullScreenDialog>
  );
});
