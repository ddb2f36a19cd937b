/*
 * Makes the pictures for view kinds, folders, toolbar pills and row heights from SVG path strings.
 * Each is a component created once by draw when the module loads, and gets its size and colour
 * through props where it is used. The pictures of view kinds and row heights are records with one
 * entry per value, so the type checker asks for a picture when a value is added.
 */
import type { ComponentType } from 'react';
import type { RowSizeEnum } from '@/fields/layoutSizes';
import type { ReportView } from '@/model/reports/ReportView';
import { icon, type IconProps, linesAndPart } from '@/ui/icons/icons';

/**
 * A component rather than an element, so that a pill can draw whichever icon it is given in its
 * own size and colour.
 */
export type ReportIcon = ComponentType<IconProps>;

/**
 * The one place that sets the numbers shared by all these icons. Only the open private and
 * favourite folders pass the second path, for the mark on their front.
 */
const draw = (lines: string, part?: string) => icon('ReportPicture', linesAndPart(lines, part, 1.8), 22);

const folder = 'M3.5 18.5v-13h6l2 2.5h9v10.5z';
/**
 * Shared by the three open folders. The marks are placed by coordinates inside this outline, so
 * moving it means moving them too.
 */
const openFolder = 'M3.5 18.5v-13h6l2 2.5h7.5v3M3.5 18.5l2.8-7.5h15l-2.8 7.5z';

/** The icon of each view kind. One that only a newer platform knows looks like a grid: `icons[view] ?? icons.grid`. */
export const icons: Record<ReportView, ReportIcon> = {
  grid: draw('M4 5h16v14H4zM4 9.7h16M4 14.3h16M10 5v14'),
  kanban: draw('M4 5h4.4v14H4zM9.8 5h4.4v9H9.8zM15.6 5H20v11.5h-4.4z'),
  card: draw('M4 5h7v6H4zM13 5h7v6h-7zM4 13h7v6H4zM13 13h7v6h-7z'),
  calendar: draw('M4 6h16v13.5H4zM4 10.5h16M8.5 3.8v4M15.5 3.8v4'),
  map: draw(
    'M12 21c-4.2-4.4-6.3-7.8-6.3-10.6a6.3 6.3 0 0 1 12.6 0C18.3 13.2 16.2 16.6 12 21zM12 8a2.4 2.4 0 1 0 0 4.8A2.4 2.4 0 0 0 12 8z',
  ),
  timeline: draw('M4 4v16M7.5 6.5h8M10.5 12h9M8.5 17.5h6'),
  chart: draw('M4 4v16h16M8.5 16v-4M13 16V8M17.5 16v-6'),
  dashboard: draw('M4 4.5h9v8H4zM15.5 4.5H20v8h-4.5zM4 15h4.5v4.5H4zM11 15h9v4.5h-9z'),
  form: draw('M5 3.8h14v16.4H5zM8.5 8h7M8.5 12h7M8.5 16h4'),
};

export const GlobeIcon = draw(
  'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM3.5 12h17M12 3.5c4 4 4 13 0 17M12 3.5c-4 4-4 13 0 17',
);
export const RecordListIcon = draw('M9 6h11.5M9 12h11.5M9 18h11.5M4 6h.01M4 12h.01M4 18h.01');

export const ClosedFolderIcon = draw(folder);
export const OpenFolderIcon = draw(openFolder);
export const OpenPrivateFolderIcon = draw(openFolder, 'M11 13.8h4.4v3H11z');
export const OpenFavoriteFolderIcon = draw(
  openFolder,
  'M13.2 12.6l.8 1.6 1.7.2-1.2 1.2.3 1.7-1.6-.8-1.5.8.3-1.7-1.3-1.2 1.8-.2z',
);

// The icons of the toolbar's pills.
export const ColumnsIcon = draw('M4 5h16v14H4zM9.3 5v14M14.7 5v14');
export const FieldDisplayIcon = draw('M4 6h16M4 12h16M4 18h9');
export const FilterIcon = draw('M4 6h16M7 12h10M10 18h4');
export const SortIcon = draw('M8 5v14M4.5 15.5L8 19l3.5-3.5M16 19V5M12.5 8.5L16 5l3.5 3.5');
export const SpotlightIcon = draw('M5 19.5h14M7 16l8.5-8.5M13.5 5.5l5 5L12 17H7.5L7 16.5 7 12z');
export const RowSizeIcon = draw('M4 5h16M4 19h16M12 8v8M9.5 10.2L12 7.7l2.5 2.5M9.5 13.8l2.5 2.5 2.5-2.5');
export const CardSizeIcon = draw('M4 6h16v12H4zM8 10v4M16 10v4M8 12h8');
/**
 * The same component as the map's, so a new map picture also changes the location pill. It has to
 * stay below icons, which must be initialised first.
 */
export const LocationIcon = icons.map;

/** Rows of that height, between two lines. */
export const rowSizeIcons: Record<RowSizeEnum, ReportIcon> = {
  compact: draw('M4 4h16M4 8h16M4 12h16M4 16h16M4 20h16'),
  medium: draw('M4 4h16M4 9.3h16M4 14.7h16M4 20h16'),
  large: draw('M4 4h16M4 12h16M4 20h16'),
  'extra-large': draw('M4 4h16M4 20h16'),
  auto: draw('M4 4h16M4 20h16M8.5 16.5L12 7.5l3.5 9M9.7 13.5h4.6'),
};
