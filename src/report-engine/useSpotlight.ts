/*
 * Compiles a report's highlighting rules and lets components read the resulting colours by record
 * and by value. The setup stores functions instead of a finished list of colours, and the hook
 * asks the store for one record at a time. The rules and the structure are fixed at setup, so it
 * has to run again when either changes.
 */
import type { ReportModel } from '@/model/reports/ReportModel';
import type { SpotlightItem } from '@/model/reports/SpotlightItem';
import type { SpotlightRuleModel } from '@/model/reports/SpotlightRuleModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { compileSpotlights, createSpotlightSearch } from './spotlightItems';

/**
 * Shared, so that a report without rules gives the same array each time; useSpotlightUpdate has
 * the rules among its effect's dependencies and would otherwise repeat the setup after each
 * render.
 */
const noRules: readonly SpotlightRuleModel[] = [];

export function getSpotlightRules({ state }: ReportModel): readonly SpotlightRuleModel[] {
  return state?.spotlightWindow?.spotlights ?? noRules;
}

/** Colours the records by the report's highlighting rules. */
export function setupSpotlightObjectItems(
  { id: applicationId, structure }: ApplicationModel,
  report: ReportModel,
) {
  // Uses getStores, not the hook, because this runs in a layout effect, outside rendering.
  const stores = getStores();
  const getItems = compileSpotlights(getSpotlightRules(report), { applicationId, structure, stores });
  // Built on the same getItems, so that whether anything is highlighted and which colours show
  // follow from the same rules.
  const hasItems = createSpotlightSearch(getItems);
  stores.spotlightItemsStore.set(report.id, { applicationId, getItems, hasItems });
}

/** The colours of the current report's highlighting rules. */
export function useSpotlight() {
  const { reportId } = useSolutionIdContext();
  const { spotlightItemsStore } = useStores();

  return {
    /** The colour of the whole record. */
    row: (recordId: string): SpotlightItem | undefined =>
      spotlightItemsStore.getRecordItem(reportId, recordId),

    /** The colour of one value of the record. */
    field: (recordId: string, slug: string): SpotlightItem | undefined =>
      spotlightItemsStore.getFieldItem(reportId, recordId, slug),
  };
}
