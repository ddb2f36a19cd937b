import { useNavigation, useRoute } from '@react-navigation/native';
import { FilePreview, type FilePreviewProps } from './FilePreview';

export function FilePreviewScreen() {
  const params = useRoute().params as FilePreviewProps;
  const navigation = useNavigation();
  return <FilePreview {...params} onClose={() => navigation.goBack()} />;
}
