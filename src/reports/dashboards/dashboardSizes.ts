/** The gap between widgets, and between a widget and the edge of the screen. */
export const DEFAULT_INDENT = 10;
export const CONTAINER_HORIZONTAL_PADDING = 15;

/** The heights of what widgets contain. */
export const DASHBOARD_CONTAINER_HEIGHT = { S: 48, M: 360, L: 420 } as const;
