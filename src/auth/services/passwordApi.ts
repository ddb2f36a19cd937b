import { createLoginClient } from './createLoginClient';

/** Apart from `registrationApi`, because the app shows an alert for each failure of this one. */
export const passwordApi = createLoginClient();
