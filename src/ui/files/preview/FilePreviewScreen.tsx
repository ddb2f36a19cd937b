/*
 * Shows a file preview in a full-screen dialog: the route's params become the preview's props, and
 * one function that navigates back closes both, passed after the spread so that it wins over a
 * handler in the params.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '@/navigation/useParams';
import type { SheetParams } from '@/stores/SolutionIdContext';
import { FullScreenDialog } from '../../sheets/FullScreenDialog';
import { FilePreview, type FilePreviewProps } from './FilePreview';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    filePreview: FilePreviewProps & SheetParams;
  }
}

export function FilePreviewScreen() {
  const params = useParams('filePreview');
  const navigation = useNavigation();
  const close = () => navigation.goBack();
  return (
    <FullScreenDialog onClose={close}>
      <FilePreview {...params} onClose={close} />
    </FullScreenDialog>
  );
}
