const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** Writes a size for people: 12582912 is "12 MB". */
export function formatBytes(bytes: number, decimals = 2): string {
  if (bytes === 0) return '0 Bytes';
  const unit = Math.floor(Math.log(bytes) / Math.log(1024));
  const quotient = (bytes / 1024 ** unit).toFixed(Math.max(0, decimals));
  return `${Number(quotient)} ${UNITS[unit]}`;
}
