import { useMemo } from 'react';
import type { KavroDocNode, KavroDocValue } from '@/model/fields/KavroDocValue';
import { isTooDeep } from '@/ui/kavro-doc/documentContent';
import { updateTextAlignToCenter } from '@/ui/kavro-doc/kavroDocs';
import { useTheme } from '@/ui/theme/useTheme';
import { WidgetDocument } from '../WidgetDocument';

/** A rich text of the footer, centred. */
export function DashboardTagLine({ tagLine }: { tagLine?: KavroDocValue['data'] }) {
  const { isLightTheme } = useTheme().currentTheme;
  const centred = useMemo(
    // The document belongs to the report in the store.
    () =>
      tagLine && !isTooDeep(tagLine as KavroDocNode)
        ? updateTextAlignToCenter(JSON.parse(JSON.stringify(tagLine)) as KavroDocNode)
        : undefined,
    [tagLine],
  );
  return <WidgetDocument document={centred} isDarkTheme={!isLightTheme} />;
}
