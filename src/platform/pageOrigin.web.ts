const { origin } = globalThis.location ?? {};

/** The page and the platform share one origin, whatever port they run on. */
export const pageOrigin = origin?.startsWith('http') ? origin : 'http://localhost:8080';
