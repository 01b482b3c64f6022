type Thread = {
  messages: readonly { id: string; removed: boolean }[];
  blocked?: { byMe: boolean; byThem: boolean };
  coachUnavailable?: boolean;
};

/** Names what a thread holds. An open one is asked for every few seconds, and sent again only when that has changed. */
export const threadTag = ({ messages, blocked, coachUnavailable }: Thread) => {
  const removed = messages.filter((message) => message.removed).length;
  const switches = [blocked?.byMe, blocked?.byThem, coachUnavailable].map(Boolean).map(Number).join('');
  return `"${messages.length}-${removed}-${switches}-${messages.at(-1)?.id}"`;
};
