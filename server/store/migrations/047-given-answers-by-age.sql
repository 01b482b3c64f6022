CREATE INDEX given_answers_by_age ON given_answers (given_at);
