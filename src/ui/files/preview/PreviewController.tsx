/*
 * Chooses how a file is shown: first by its type, then by the extension of its name against the
 * lists for the operating system. PDFs return early and get no swipe handling; the other kinds sit
 * inside a SwipeListener that asks the parent for the previous or next file. What no viewer can
 * take falls through to a file icon. The image and PDF previews each keep their own failure flag,
 * while TextPlayer handles its failures itself.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { PdfView } from '@/platform/PdfView';
import type { FileObject } from '@/utils/FileObject';
import { makeStyles } from '../../theme/makeStyles';
import { CachedImage } from '../CachedImage';
import { FileIcon } from '../FileIcon';
import { getFileExtension } from '../fileNames';
import { FileType } from '../FileType';
import { PreviewFailure } from './PreviewFailure';
import { SwipeListener } from './SwipeListener';
import { TextPlayer } from './TextPlayer';
import { useFileAddress } from './useFileAddress';
import { getAllowedFormats, getOtherFormats } from './webFormats';
import { WebPlayer } from './WebPlayer';
import { ZoomView } from './ZoomView';

type Props = {
  data: FileObject;
  /** Shows the previous file. */
  onScrollLeft: () => void;
  /** Shows the next file. */
  onScrollRight: () => void;
};

/**
 * Being in this list isn't enough to open a player: the extension must be allowed on the system
 * too. A file that fails the second check shows its icon, but keeps the testID "web-preview".
 */
const webTypes: readonly string[] = [
  FileType.Word,
  FileType.Powerpoint,
  FileType.Spreadsheet,
  FileType.Video,
  FileType.Music,
];

/**
 * Formats that TextPlayer fetches and decodes; the rest go to WebPlayer by address. The checks in
 * PreviewController come first, so a csv file of type Other gets here only where getOtherFormats
 * lists it, which it doesn't on Android.
 */
const textFormats = ['xml', 'txt', 'html', 'csv', 'ics'];

const useStyles = makeStyles(({ colors }) => ({
  preview: { flex: 1, overflow: 'hidden', backgroundColor: colors.main.preview },
  centered: { alignItems: 'center', justifyContent: 'center' },
  image: { borderRadius: 0, marginHorizontal: 0 },
}));

/** Picks the preview component for the file's type and the operating system. */
export function PreviewController({ data, ...swipes }: Props) {
  const styles = useStyles();
  const { file_type: type, metadata } = data;
  // PDF pages are swiped themselves: other files are reached through the thumbnails.
  if (type === FileType.Pdf) return <PdfPreview data={data} />;

  const extension = getFileExtension(metadata.filename);
  // A docx file of type Word passes on iOS but not on Android, where the list lacks it and the
  // icon appears instead.
  const isWebFile = webTypes.includes(type) && getAllowedFormats().includes(extension);
  const isOtherWebFile = type === FileType.Other && getOtherFormats().includes(extension);
  return (
    <SwipeListener {...swipes}>
      {type === FileType.Image ? (
        <ImagePreview data={data} />
      ) : isWebFile || isOtherWebFile ? (
        <WebPreview data={data} testID={isOtherWebFile ? 'other-preview' : 'web-preview'} />
      ) : (
        <View
          testID={webTypes.includes(type) ? 'web-preview' : 'empty-preview'}
          style={[styles.preview, styles.centered]}
        >
          <FileIcon file={data} />
        </View>
      )}
    </SwipeListener>
  );
}

function ImagePreview({ data }: { data: FileObject }) {
  const styles = useStyles();
  // Setting the flag unmounts the image. Retrying clears it, which mounts a new CachedImage that
  // loads again, inside a new ZoomView at its original size.
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <View testID="image-preview" style={styles.preview}>
      {hasFailed ? (
        <PreviewFailure onRetry={() => setHasFailed(false)} />
      ) : (
        <ZoomView>
          <CachedImage
            handle={data.handle}
            size="default"
            testId="preview-cached-image"
            resizeMode="contain"
            accessibilityLabel={data.metadata.filename}
            onError={() => setHasFailed(true)}
            style={styles.image}
          />
        </ZoomView>
      )}
    </View>
  );
}

/**
 * An observer of its own, because useFileAddress reads the member store during this render and
 * PreviewController, which isn't an observer, would not pass on a change there.
 */
const PdfPreview = observer(function PdfPreview({ data }: { data: FileObject }) {
  const styles = useStyles();
  const uri = useFileAddress(data.handle);
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <View testID="web-preview" style={styles.preview}>
      {hasFailed ? (
        <PreviewFailure onRetry={() => setHasFailed(false)} />
      ) : (
        <PdfView
          uri={uri}
          title={data.metadata.filename}
          onError={() => setHasFailed(true)}
          style={styles.preview}
        />
      )}
    </View>
  );
});

const WebPreview = observer(function WebPreview({ data, testID }: { data: FileObject; testID: string }) {
  const styles = useStyles();
  const { filename } = data.metadata;
  const extension = getFileExtension(filename);
  // Props that both players share. TextPlayer renders an html file as a page and the other text
  // formats as escaped text; WebPlayer needs the extension to choose its element.
  const player = { url: useFileAddress(data.handle), title: filename };
  return (
    <View testID={testID} style={styles.preview}>
      {textFormats.includes(extension) ? (
        <TextPlayer {...player} isPage={extension === 'html'} />
      ) : (
        <WebPlayer {...player} extension={extension} />
      )}
    </View>
  );
});
