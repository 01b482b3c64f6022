-- What an answer of the AI coach has understood of somebody's body: it holds for what they ask later.
ALTER TABLE ai_messages ADD COLUMN told JSON NOT NULL DEFAULT '[]';
CREATE INDEX ai_messages_telling ON ai_messages (member_id) WHERE told <> '[]';

-- Until now it was found again by what had been answered.
UPDATE ai_messages SET told = '[{"what":"pregnancy"}]'
WHERE role = 'assistant' AND instr(content, 'Please ask your doctor or midwife before you change how you eat or train');
UPDATE ai_messages SET told = '[{"what":"child","isOfAnother":true}]'
WHERE role = 'assistant' AND instr(content, 'Please ask a children''s doctor.');
UPDATE ai_messages SET told = '[{"what":"sickness"}]'
WHERE role = 'assistant' AND instr(content, 'Please ask your doctor what you may do and eat');
