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
  /** The column it stands in; without one it stands in the first. */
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
    /** "simple", or one that arranges the links in columns. */
    layout?: string;
    logo?: FileObject | null;
    /** Document trees: the line under the logo, and the closing line at the foot. */
    tagline?: { primary?: KavroDocValue['data']; secondary?: KavroDocValue['data'] };
    links?: { columns?: DashboardColumn[]; items?: DashboardLink[] };
    social_networks?: DashboardSocialNetwork[];
  } | null;
}
