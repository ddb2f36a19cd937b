import type { FileObject } from '@/utils/FileObject';
import type { KavroDocValue } from '../fields/KavroDocValue';

export interface DashboardTab {
  id: string;
  name: string;
  order: number;
}

export interface DashboardColumn {
  id: string;
  label: string;
}

export interface DashboardLink {
  label: string;
  url: string;
  /** The id of its column; without one it is in the first column. */
  column_id?: string | null;
}

export interface DashboardSocialNetwork {
  /** "phone", "email" or the name of a network. */
  social_network: string;
  url: string;
}

/** The settings of a report that is shown as a dashboard. */
export interface DashboardModel {
  tabs?: { enabled?: boolean; tabs?: DashboardTab[] } | null;
  footer?: {
    enabled?: boolean;
    /** "simple", or a layout with the links in columns. */
    layout?: string;
    logo?: FileObject | null;
    /** Rich-text documents: the line below the logo, and the last line of the footer. */
    tagline?: { primary?: KavroDocValue['data']; secondary?: KavroDocValue['data'] };
    links?: { columns?: DashboardColumn[]; items?: DashboardLink[] };
    social_networks?: DashboardSocialNetwork[];
  } | null;
}
