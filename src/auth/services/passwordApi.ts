import { createLoginClient } from './createLoginClient';

/** Separate from `registrationApi`, because the app shows an alert for each failed request of this one. */
export const passwordApi = createLoginClient();
