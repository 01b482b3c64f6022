import { TextField } from '../fields/TextField';
import { Sample, useSampleText } from './Sample';

export function FieldsSection() {
  const say = useSampleText();
  return (
    <Sample name="TextField: empty, filled, with a helper, with an error, secret, locked, of several lines">
      <TextField label={say('Name')} placeholder={say('As your coach should call you')} />
      <TextField label={say('City')} defaultValue={say('Bengaluru')} />
      <TextField label={say('Weight')} inputMode="decimal" helper={say('In the morning, before breakfast')} />
      <TextField label="E-mail" defaultValue="asha@" error={say('This address is not complete.')} />
      <TextField label={say('Password')} defaultValue="not so secret" secure />
      <TextField label={say('Member since')} defaultValue={say('March 2026')} editable={false} />
      <TextField label={say('Notes')} defaultValue={say('Left knee feels better.')} multiline />
    </Sample>
  );
}
