import { Image } from 'expo-image';
import { quietly } from '@/api/api';
import { CommentService } from '@/api/CommentService';
import { RectangleSkeleton } from '../feedback/RectangleSkeleton';
import { useLoad } from '../hooks/useLoad';
import { getKeyFromImageUri } from './getKeyFromImageUri';

const STANDARD_SIZE = 250;

type Props = { address: string; width?: number; height?: number };

/** A picture in a help text. Those that are stored on the platform need a request for their URL. */
export function HelpPicture({ address, width = STANDARD_SIZE, height = STANDARD_SIZE }: Props) {
  // Relative in stored texts.
  const uri = address.startsWith('/') ? `about://${address}` : address;
  const { isFullUrl = false, isInvalidUrl = false } = getKeyFromImageUri(uri);
  const { data } = useLoad(isFullUrl || isInvalidUrl ? undefined : uri, () =>
    CommentService.getCommentImage(uri, quietly),
  );
  if (isInvalidUrl) return null;
  const source = isFullUrl ? uri : data;
  if (!source) return <RectangleSkeleton count={1} width={width} height={height} marginBottom={0} />;
  return (
    <Image
      testID="help-picture"
      accessibilityLabel=""
      source={source}
      contentFit="contain"
      contentPosition="left"
      style={{ width, maxWidth: '100%', height, marginVertical: 4 }}
    />
  );
}
