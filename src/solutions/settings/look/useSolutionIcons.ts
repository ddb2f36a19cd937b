/*
 * Imports the icon groups once after mounting and keeps just their names. Titles are translated
 * during render, so a new language needs no second import.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';

/** The available solution icons. Empty at first, because they are loaded as a separate chunk. */
export function useSolutionIcons() {
  const { t } = useTranslation();
  const [groups, setGroups] = useState<Record<string, string[]>>({});
  useEffect(() => {
    // When the import fails, the error is reported and the groups stay empty.
    import('@/ui/icons/solutionIcons').then(
      ({ solutionIconGroups }) =>
        setGroups(
          Object.fromEntries(
            Object.entries(solutionIconGroups).map(([group, icons]) => [group, Object.keys(icons)]),
          ),
        ),
      (error: unknown) => void ErrorReportingService.captureException(error),
    );
  }, []);
  return {
    groupedIcons: Object.entries(groups).map(([group, icons]) => ({
      group: t(`icon-group.${group}`),
      icons,
    })),
  };
}
