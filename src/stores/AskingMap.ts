/** A map that tells when somebody looks for an entry that it does not have. */
export class AskingMap<Value> extends Map<string, Value> {
  private readonly ask: (key: string) => void;

  constructor(entries: Iterable<readonly [string, Value]>, ask: (key: string) => void) {
    super(entries);
    this.ask = ask;
  }

  override get(key: string): Value | undefined {
    const value = super.get(key);
    if (value === undefined) this.ask(key);
    return value;
  }

  /** Without asking. */
  peek(key: string): Value | undefined {
    return super.get(key);
  }

  override has(key: string): boolean {
    const isHeld = super.has(key);
    if (!isHeld) this.ask(key);
    return isHeld;
  }
}
