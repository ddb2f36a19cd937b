import { useRef, useState } from 'react';
import { SolutionService } from '@/api/SolutionService';
import { changeStored } from '@/stores/changeStored';
import { useLoad } from '@/ui/hooks/useLoad';
import { hasUnsupportedContent } from '@/ui/kavro-doc/documentContent';
import { getHtml } from '@/ui/kavro-doc/exportHtml';
import { mergeHtml } from '@/ui/kavro-doc/mergeHtml';
import { useReachTextOps } from '@/ui/kavro-doc/useReachTextOps';
import { sharedSolution } from '../sharedSolution';

/** The solution's guide, always fetched and not cached in a store. */
export function useSolutionDescription(solutionId: string) {
  const { importText } = useReachTextOps();
  const [editedHtml, setEditedHtml] = useState<string>();
  /** The platform may hold one of these although its answer was lost. */
  const sentTexts = useRef(new Set<string>());

  const { data, ...state } = useLoad(solutionId, () =>
    SolutionService.getSolution(solutionId, ['description']),
  );

  const openedHtml = getHtml(data?.description);
  const html = editedHtml ?? openedHtml;
  return {
    ...state,
    /** False after an error: the existing text must not be overwritten by an empty one. */
    isLoaded: data !== undefined,
    /** False for content that the phone's editor would lose. */
    canEdit: !hasUnsupportedContent(data?.description?.data),
    html,
    editedHtml,
    setEditedHtml,

    /** Does nothing without changes. Rejects when it fails. */
    async save(): Promise<void> {
      if (editedHtml === undefined) return;
      const ownTexts = sentTexts.current.add(openedHtml).add(editedHtml);
      await changeStored(sharedSolution(solutionId, 'description'), (solution) => {
        const stored = getHtml(solution.description);
        const merged = ownTexts.has(stored) ? editedHtml : mergeHtml(openedHtml, editedHtml, stored);
        return { ...solution, description: { data: importText(merged), html: merged } };
      });
    },
  };
}
