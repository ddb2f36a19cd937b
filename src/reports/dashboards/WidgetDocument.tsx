import { useMemo } from 'react';
import { View } from 'react-native';
import type { KavroDocNode, KavroDocValue } from '@/model/fields/KavroDocValue';
import { useIsNearScreen } from '@/platform/useIsNearScreen';
import { isPlainDocument } from '@/ui/kavro-doc/documentContent';
import { KavroDoc, type KavroDocProps } from '@/ui/kavro-doc/KavroDoc';
import { isKavroDocEmpty } from '@/ui/kavro-doc/kavroDocs';
import { PlainDocument } from './PlainDocument';

type Props = Pick<KavroDocProps, 'enableMentions' | 'CustomWebViewLoader'> & {
  /** The document tree, as widgets and dashboards store it. */
  document: unknown;
  /** Whether the ground is dark, and the text white. Frames are white in the dark theme too. */
  isDarkTheme?: boolean;
};

/** A rich text of a dashboard; renders nothing when it is empty. */
export function WidgetDocument({ document, isDarkTheme = false, ...options }: Props) {
  const tree = document as KavroDocNode | null | undefined;
  if (!tree || isKavroDocEmpty(tree)) return null;
  if (isPlainDocument(tree)) return <PlainDocument document={tree} isDarkTheme={isDarkTheme} />;
  return <DocumentPage tree={tree} isDarkTheme={isDarkTheme} {...options} />;
}

/** The height of a document's page until it has loaded. */
const LOADING_HEIGHT = 48;

function DocumentPage({ tree, ...options }: Omit<Props, 'document'> & { tree: KavroDocNode }) {
  const { ref, isNear } = useIsNearScreen();
  const value = useMemo<KavroDocValue>(() => ({ data: tree, html: '', yjsData: '' }), [tree]);
  const text = useMemo(() => JSON.stringify(tree), [tree]);
  if (!isNear) return <View ref={ref} style={{ height: LOADING_HEIGHT }} />;
  return (
    <KavroDoc
      // The page shows the text that it has started with.
      key={text}
      value={value}
      ignoreHorizontalPadding
      disableHeadingExpandButton
      darkModeCustomBackgroundColor="unset"
      {...options}
    />
  );
}
