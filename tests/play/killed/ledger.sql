-- Records every payment and every purchased item in the transaction that changes it. If something was paid
-- but not received, or the reverse, the totals don't match.
CREATE TABLE ledger (what TEXT, amount INTEGER);
CREATE TRIGGER resource AFTER UPDATE OF amount ON resources WHEN NEW.amount <> OLD.amount
  BEGIN INSERT INTO ledger VALUES (CASE WHEN NEW.amount < OLD.amount THEN 'paid ' ELSE 'got ' END || NEW.res_name, abs(NEW.amount - OLD.amount)); END;
CREATE TRIGGER habitat AFTER INSERT ON my_products_land BEGIN INSERT INTO ledger VALUES ('habitat', 1); END;
CREATE TRIGGER collected AFTER UPDATE OF last_time_coin_collection ON my_products_land WHEN NEW.last_time_coin_collection <> OLD.last_time_coin_collection
  BEGIN INSERT INTO ledger VALUES ('collected', 1); END;
CREATE TRIGGER egg AFTER INSERT ON my_product WHEN NEW.time_stamp > 0 BEGIN INSERT INTO ledger VALUES ('egg', 1); END;
CREATE TRIGGER farm AFTER INSERT ON my_farm BEGIN INSERT INTO ledger VALUES ('farm', 1); END;
CREATE TRIGGER crop AFTER UPDATE OF food_id ON my_farm WHEN NEW.food_id <> OLD.food_id
  BEGIN INSERT INTO ledger VALUES (CASE NEW.food_id WHEN 0 THEN 'harvested' ELSE 'planted' END, 1); END;
CREATE TRIGGER clearing AFTER UPDATE OF c4 ON active_decor WHEN NEW.c4 <> OLD.c4 BEGIN INSERT INTO ledger VALUES ('clearing', 1); END;
CREATE TRIGGER queued AFTER INSERT ON settings WHEN NEW.key = 'RewardDetailsGacha' AND NEW.value = '-2,2801'
  BEGIN INSERT INTO ledger VALUES ('dragon won', 1); END;
-- Goals would add payments of their own.
UPDATE my_goal SET goal_status = 3;
CREATE TRIGGER setting AFTER INSERT ON settings WHEN EXISTS (SELECT * FROM ledger WHERE what LIKE 'chapter %')
  BEGIN INSERT INTO ledger VALUES ('set ' || NEW.key, ifnull(NEW.value, '') NOT IN ('', '0', 0)); END;
CREATE TRIGGER won AFTER UPDATE OF is_claim ON my_battle WHEN NEW.is_claim > OLD.is_claim BEGIN INSERT INTO ledger VALUES ('won', 1); END;
