SELECT 'coins, food and gems', group_concat(amount) = '7080,365,90' FROM (SELECT amount FROM resources WHERE resid < 4 ORDER BY resid);
SELECT 'two dragons', group_concat(my_name) = 'Charm,Wisp' FROM my_product;
SELECT 'both live in habitats, of which there are two', count(*) = 2 AND replace(group_concat(my_productid), ',0', '') = '1,3' FROM my_products_land;
SELECT 'a farm without work', count(*) = 1 AND total(food_id) = 0 FROM my_farm;
SELECT 'one rock less', count(*) = 122 FROM active_decor;
SELECT 'the nursery has moved', (tilex, tiley) <> (93, 94) FROM active_decor WHERE decorid = 986;
