/** Where the local platform answers a device: on the machine that a simulator runs on. */
export const pageOrigin = 'http://localhost:8080';
