/** A message in a talk between the member and somebody else. */
export type ThreadMessage = {
  id: string;
  /** Whether the member wrote it. */
  isOwn: boolean;
  text: string;
  createdAt: string;
  /** Taken down. */
  removed?: boolean;
};
