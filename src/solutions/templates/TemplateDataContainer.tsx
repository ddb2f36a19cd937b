import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { SolutionTemplateService } from '@/api/SolutionTemplateService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';
import { TemplateSkeleton } from './TemplateSkeleton';

/** Loads the library when it is first opened. */
export const TemplateDataContainer = observer(function TemplateDataContainer({
  children,
}: {
  children: ReactNode;
}) {
  const { solutionTemplateStore: store } = useStores();
  const [isLoading, setIsLoading] = useState(store.templates.length === 0);

  useEffect(() => {
    if (store.templates.length > 0) return;
    const load = async () => {
      const [templates, categories, groups] = await Promise.all([
        SolutionTemplateService.getTemplates(),
        SolutionTemplateService.getTemplateCategories(),
        SolutionTemplateService.getTemplateGroup(),
      ]);
      store.setTemplates(templates);
      store.setTemplateCategories(categories);
      store.setTemplateGroup(groups);
    };
    load()
      .catch(ErrorReportingService.captureException)
      .finally(() => setIsLoading(false));
  }, [store]);

  return isLoading ? <TemplateSkeleton /> : children;
});
