/** Browsers announce elements by their role: "alert" or "status". */
export function announce(_text: string): void {}
