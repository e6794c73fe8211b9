-- Each row: a check, and 1 if it passes. Prices and yields are those of busy.script.
CREATE TEMP VIEW chapters AS SELECT what, amount, (SELECT substr(what, 9) FROM ledger AS head
  WHERE head.what LIKE 'chapter %' AND head.rowid <= ledger.rowid ORDER BY head.rowid DESC) AS chapter FROM ledger;
CREATE TEMP VIEW building AS SELECT * FROM chapters WHERE chapter IS NULL;
SELECT 'the save is whole', integrity_check = 'ok' FROM pragma_integrity_check;
SELECT 'coins were paid for what is there', total(amount * CASE what WHEN 'paid coins' THEN -1 WHEN 'habitat' THEN 1000 WHEN 'farm' THEN 1000 WHEN 'planted' THEN 20 WHEN 'clearing' THEN 300 END) = 0 FROM building;
SELECT 'gems were paid for eggs', total(amount * CASE what WHEN 'paid bucks' THEN -1 WHEN 'egg' THEN 10 END) = 0 FROM building;
SELECT 'collected coins have come', total(amount * CASE what WHEN 'got coins' THEN -1 WHEN 'collected' THEN 3000 END) = 0 FROM building;
SELECT 'harvested food has come', total(amount * CASE what WHEN 'got foods' THEN -1 WHEN 'harvested' THEN 15 END) = 0 FROM building;
SELECT 'every egg and its dragon are there', (SELECT count(*) FROM my_product WHERE productid <> 2801 AND my_level < 12) = 1 + (SELECT count(*) FROM ledger WHERE what = 'egg');
SELECT 'every hatched dragon has a home', count(*) = 0 FROM my_product WHERE time_stamp = 0 AND my_level < 12 AND productid <> 2801 AND NOT EXISTS (SELECT * FROM my_products_land AS land WHERE ',' || land.my_productid || ',' LIKE '%,' || my_product.my_productid || ',%');
SELECT 'a dragon that was won is queued or there, never both', (SELECT count(*) FROM ledger WHERE what = 'dragon won') = (SELECT count(*) FROM my_product WHERE productid = 2801) + (SELECT count(*) FROM settings WHERE key = 'RewardDetailsGacha' AND value = '-2,2801');
WITH pairs (name, gain, mark, marked) AS (VALUES
  ('battle', 'won', 'set unclaimedBattleReward', 1),
  ('claim', 'got %', 'set unclaimedBattleReward', 0),
  ('video', 'got %', 'set isAdWatchCompleted', 0),
  ('spin', 'got %', 'set LuckyGifts_Free_Spin_Start_Time', 1),
  ('purchase', 'got %', 'set isinapppurchased', 1))
SELECT 'the gain of the ' || name || ' and its mark are both there, or neither',
  EXISTS (SELECT * FROM chapters WHERE chapter = name AND what LIKE gain)
  = EXISTS (SELECT * FROM chapters WHERE chapter = name AND what = mark AND amount = marked) FROM pairs;
