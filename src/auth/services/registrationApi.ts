import { createLoginClient } from './createLoginClient';

export const registrationApi = createLoginClient();
