/*
 * Reads the footer of a report's dashboard out of the report store, one selector per part of it.
 * Each goes through `footerOf` when it is evaluated, so a replaced report shows up without any
 * copying. Without a footer the column count is 0, the footer counts as disabled and most other
 * parts are undefined.
 */
import { computedFn } from 'mobx-utils';
import type { DashboardSocialNetwork } from '@/model/reports/DashboardModel';
import { generateDashboardColumns } from '@/model/reports/generateDashboardColumns';
import { getStores } from './getStores';

/**
 * One shared array, because a new `[]` per evaluation would look like a change to observers.
 */
const noSocialNetworks: DashboardSocialNetwork[] = [];

/** Selectors for the footer of a report's dashboard; has no state of its own. */
export class DashboardFooterStore {
  tagLine = computedFn((reportId: string) => footerOf(reportId)?.tagline?.primary);

  copyRight = computedFn((reportId: string) => footerOf(reportId)?.tagline?.secondary);

  layout = computedFn((reportId: string) => footerOf(reportId)?.layout);

  isEnabled = computedFn((reportId: string) => footerOf(reportId)?.enabled === true);

  logo = computedFn((reportId: string) => footerOf(reportId)?.logo);

  columnLength = computedFn((reportId: string) => footerOf(reportId)?.links?.columns?.length ?? 0);

  columnLinks = computedFn((reportId: string) => {
    const links = footerOf(reportId)?.links;
    return generateDashboardColumns({
      links: links?.items,
      columns: links?.columns,
      layout: this.layout(reportId),
    });
  });

  socialNetworks = computedFn((reportId: string) => footerOf(reportId)?.social_networks ?? noSocialNetworks);
}

function footerOf(reportId: string) {
  return getStores().reportStore.getCurrentReport(reportId).dashboard?.footer;
}
