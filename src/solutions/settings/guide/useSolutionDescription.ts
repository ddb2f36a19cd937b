import { useEffect, useState } from 'react';
import { SolutionService } from '@/api/SolutionService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { withBusy } from '@/stores/withBusy';
import { useReachTextOps } from '@/ui/kavro-doc/useReachTextOps';

interface Description {
  html: string;
  /** False after an error: the existing text must not be overwritten by an empty one. */
  isLoaded: boolean;
}

/** The solution's guide, always fetched and not cached in a store. */
export function useSolutionDescription(solutionId: string) {
  const { importText } = useReachTextOps();
  const [description, setDescription] = useState<Description>();
  const [editedHtml, setEditedHtml] = useState<string>();

  useEffect(() => {
    let isCurrent = true;
    SolutionService.getSolution(solutionId, ['description'])
      .then(({ description: stored }) => ({ html: stored?.html ?? '', isLoaded: true }))
      .catch((error: unknown) => {
        void ErrorReportingService.captureException(error, { solutionId });
        return { html: '', isLoaded: false };
      })
      .then((loaded) => isCurrent && setDescription(loaded));
    return () => {
      isCurrent = false;
    };
  }, [solutionId]);

  const html = editedHtml ?? description?.html ?? '';
  return {
    isLoading: description === undefined,
    isLoaded: description?.isLoaded ?? false,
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
