import { useState } from 'react';
import { SolutionService } from '@/api/SolutionService';
import { withBusy } from '@/stores/withBusy';
import { useLoad } from '@/ui/hooks/useLoad';
import { hasUnsupportedContent } from '@/ui/kavro-doc/documentContent';
import { useReachTextOps } from '@/ui/kavro-doc/useReachTextOps';

/** The solution's guide, always fetched and not cached in a store. */
export function useSolutionDescription(solutionId: string) {
  const { importText } = useReachTextOps();
  const [editedHtml, setEditedHtml] = useState<string>();

  const { data, ...state } = useLoad(solutionId, () =>
    SolutionService.getSolution(solutionId, ['description']),
  );

  const html = editedHtml ?? data?.description?.html ?? '';
  return {
    ...state,
    /** False after an error: the existing text must not be overwritten by an empty one. */
    isLoaded: data !== undefined,
    /** False for content that the phone's editor would lose. */
    canEdit: !hasUnsupportedContent(data?.description?.data),
    html,
    editedHtml,
    setEditedHtml,

    /** Resolves to true on success. */
    async save(): Promise<boolean> {
      const saved = await withBusy(
        async () => {
          await SolutionService.setSolutionField(solutionId, {
            description: { data: importText(html), html },
          });
          return true;
        },
        { solutionId },
      );
      return saved ?? false;
    },
  };
}
