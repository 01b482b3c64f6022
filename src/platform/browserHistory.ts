/** What a browser has in place of a phone's back button: back, forward and the Escape key. */
export type BrowserHistory = {
  /** Path and query of the entry shown. */
  address(): string;
  /** Each entry that the app wrote knows its place; null for one that it didn't write. */
  position(): number | null;
  replace(position: number, address: string): void;
  /** Adds an entry above the one shown; whatever was above it is gone. */
  push(position: number, address: string): void;
  /** Whether the entry so many steps away belongs to the app as it was last loaded. */
  holds(steps: number): boolean;
  /** Moves by so many entries; `moved` is told on arrival. */
  go(steps: number): void;
  /** Closes the sheet or dialog on top; false when there is none. */
  closeDialog(): boolean;
  /** Tells of every move between entries, and of Escape where neither a dialog nor a text field takes it. */
  subscribe(listener: { moved: () => void; escapePressed: () => void }): () => void;
};

/** A phone has none: its back button asks the screens themselves. */
export const browserHistory: BrowserHistory | null = null;
