import { copyText } from '../../../../platform/clipboard';
import { Button } from '../../../../ui/buttons/Button';

/** Where copying is refused, the text still stands there to be selected. */
export function CopyButton({ label, text }: { label: string; text: string }) {
  return <Button variant="secondary" label={label} onPress={() => void copyText(text).catch(() => {})} />;
}
