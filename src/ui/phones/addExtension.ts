/** A number as it is written with its extension, if it has one: "030 901820 x12". */
export function addExtension(number: string, extension: string | undefined): string {
  return number && extension ? `${number} x${extension}` : number;
}
