SELECT 'coins and gems', group_concat(amount) = '0,100' FROM (SELECT amount FROM resources WHERE resid IN (1, 3) ORDER BY resid);
SELECT 'one habitat was bought', group_concat(product_landid) = '7,1' FROM my_products_land;
SELECT 'no egg was', count(*) = 1 FROM my_product;
SELECT 'the farm grows berries', group_concat(food_id) = '1' FROM my_farm;
