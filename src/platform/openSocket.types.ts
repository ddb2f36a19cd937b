export interface SocketRequest {
  address: string;
  accessToken: string;
  accountId: string;
}
