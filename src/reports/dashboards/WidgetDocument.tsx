import { useMemo } from 'react';
import type { KavroDocNode, KavroDocValue } from '@/model/fields/KavroDocValue';
import { KavroDoc, type KavroDocProps } from '@/ui/kavro-doc/KavroDoc';
import { isKavroDocEmpty } from '@/ui/kavro-doc/kavroDocs';

type Props = Omit<KavroDocProps, 'value' | 'mode' | 'editable'> & {
  /** The document tree, as widgets and dashboards store it. */
  document: unknown;
};

/** A rich text of a dashboard; renders nothing when it is empty. Light unless told otherwise, as frames are. */
export function WidgetDocument({ document, isDarkTheme = false, ...options }: Props) {
  const value = useMemo<KavroDocValue>(
    () => ({ data: (document ?? {}) as KavroDocNode, html: '', yjsData: '' }),
    [document],
  );
  if (isKavroDocEmpty(value.data)) return null;
  return (
    <KavroDoc
      value={value}
      isDarkTheme={isDarkTheme}
      ignoreHorizontalPadding
      disableHeadingExpandButton
      {...options}
    />
  );
}
