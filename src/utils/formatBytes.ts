const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** Formats a file size: 12582912 becomes "12 MB". */
export function formatBytes(bytes: number, decimals = 2): string {
  if (bytes === 0) return '0 Bytes';
  const unit = Math.floor(Math.log(bytes) / Math.log(1024));
  const quotient = (bytes / 1024 ** unit).toFixed(Math.max(0, decimals));
  return `${Number(quotient)} ${UNITS[unit]}`;
}
