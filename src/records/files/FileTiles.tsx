import { View } from 'react-native';
import { isAndroid } from '@/platform/device';
import { Touchable } from '@/ui/buttons/Touchable';
import { FileIcon } from '@/ui/files/FileIcon';
import { FileType } from '@/ui/files/FileType';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import type { FileObject } from '@/utils/FileObject';
import { formatBytes } from '@/utils/formatBytes';

type Props = { file: FileObject; onPress: () => void };

const TILE = 93;

const useStyles = makeStyles(({ colors }) => ({
  tile: { width: TILE, gap: 4 },
  preview: {
    width: TILE,
    height: TILE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 4,
  },
  frame: { borderWidth: 1, borderColor: colors.container.fieldTag },
  tileName: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 10 },
  icon: { width: 38, alignItems: 'center' },
  texts: { flex: 1, minWidth: 0 },
  details: { textTransform: 'uppercase', color: colors.texts.mediumGray },
}));

/** Browsers and Android devices cannot display TIFF images. */
function isPicture({ file_type: type, metadata }: FileObject): boolean {
  return type === FileType.Image && !(isAndroid && metadata.mimetype.includes('tiff'));
}

/** A file as a large thumbnail. */
export function FileLarge({ file, onPress }: Props) {
  const styles = useStyles();
  const isBare = isPicture(file);
  return (
    <Touchable
      testID="large-files-wrapper"
      accessibilityLabel={file.metadata.filename}
      onPress={onPress}
      style={styles.tile}
    >
      <View
        testID={isBare ? undefined : 'files-border-container'}
        style={[styles.preview, !isBare && styles.frame]}
      >
        <FileIcon file={file} size="large" width={isBare ? TILE : 38} />
      </View>
      <ExtraSmallFont numberOfLines={1} style={styles.tileName}>
        {file.metadata.filename}
      </ExtraSmallFont>
    </Touchable>
  );
}

/** A file with its type and size. */
export function FileDetails({ file, onPress }: Props) {
  const styles = useStyles();
  const { filename, mimetype, size } = file.metadata;
  const details = `${mimetype} · ${formatBytes(size)}`;
  return (
    <Touchable
      testID="file-details"
      accessibilityLabel={`${filename}, ${details}`}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.icon}>
        <FileIcon file={file} size="medium" width={32} isSquareImage />
      </View>
      <View style={styles.texts}>
        <SmallFont numberOfLines={1}>{filename}</SmallFont>
        <ExtraSmallFont numberOfLines={1} style={styles.details}>
          {details}
        </ExtraSmallFont>
      </View>
    </Touchable>
  );
}
