/*
 * Puts the children behind a loading gate. Three requests run in parallel and their results are
 * stored together, so if one is rejected nothing is stored and a retry is offered. The children
 * get the data from the store, not through props.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { SolutionTemplateService } from '@/api/SolutionTemplateService';
import { useStores } from '@/stores/useStores';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { useLoad } from '@/ui/hooks/useLoad';
import { TemplateSkeleton } from './TemplateSkeleton';

/** Loads the library when it is first opened. */
export const TemplateDataContainer = observer(function TemplateDataContainer({
  children,
}: {
  children: ReactNode;
}) {
  const { solutionTemplateStore: store } = useStores();
  // Fixed at mount. Read on each render, it would turn true when setTemplates fills the store, and
  // the key passed to useLoad would change.
  const [isKnown] = useState(store.templates.length > 0);
  const { isLoading, hasFailed, retry } = useLoad(
    isKnown ? undefined : 'templates',
    () =>
      Promise.all([
        SolutionTemplateService.getTemplates(),
        SolutionTemplateService.getTemplateCategories(),
        SolutionTemplateService.getTemplateGroup(),
      ]),
    ([templates, categories, groups]) => {
      store.setTemplates(templates);
      store.setTemplateCategories(categories);
      store.setTemplateGroup(groups);
    },
  );

  if (hasFailed) return <LoadFailure onRetry={retry} />;
  return isLoading ? <TemplateSkeleton /> : children;
});
