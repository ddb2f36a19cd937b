/*
 * Times ordering, searching and grouping the same records with titles in eight languages, and
 * counts how often ordering has to call a rule's own comparison. Each language gets its own copies
 * of the records with new titles, while the other fields stay the same. The untouched records
 * serve at the end for the case where the list is in order already.
 */
import { createRecordOrder, type OrderRule } from '@/report-engine/pipeline/createRecordOrder';
import { createRecordFind } from '@/report-engine/pipeline/findRecords';
import { createRecordGrouping } from '@/report-engine/pipeline/groupRecords';
import { getReportOrder, getSortOrder, viewOrders } from '@/report-engine/pipeline/orderRecords';
import { stores } from '@/stores/stores';
import { measure, printFigure } from './figures';
import { applicationId, createRandom, createRecords, structure } from './records';

// The steps of opening a table of 10,000 records whose titles are not all plain Latin, or that are in order already.

const COUNT = 10_000;
const context = { applicationId, structure, stores };
const title = structure[0]!;

const titleWords = {
  english: 'access budget client design engine filter garden harbor invoice journal kitchen launch market',
  german: 'Zugang Büro Kunde Entwurf Übergabe Größe Gärten Häfen Prüfung Journal Küche Öffnung Märkte',
  polish: 'dostęp budżet klient łódź śruba filtr ogród żagiel źródło dziennik kuchnia ćwiczenie rynek',
  russian: 'доступ бюджет клиент дизайн ёмкость фильтр сад гавань счёт журнал кухня запуск рынок чай йогурт',
  ukrainian: 'доступ бюджет клієнт дизайн ємність фільтр сад гавань їжа журнал ґанок запуск ринок іспит',
  greek:
    'πρόσβαση προϋπολογισμός πελάτης σχέδιο ώρα φίλτρο κήπος λιμάνι άδεια ημερολόγιο κουζίνα έναρξη αγορά',
  hindi: 'बजट ग्राहक डिज़ाइन इंजन फ़िल्टर बगीचा बंदरगाह चालान पत्रिका रसोई शुरुआत बाज़ार उत्तर कार्यालय',
  chinese: '访问 预算 客户 设计 引擎 过滤 花园 港口 发票 日记 厨房 启动 市场 北方',
};

/** How many pairs only the collator can order: its calls are the most expensive ones on phones. */
function countCollations(sort: (rules: OrderRule[]) => unknown, rules: OrderRule[]): number {
  // The count comes from a separate run of the sort, so the counting wrapper adds nothing to the
  // measured times.
  let calls = 0;
  const count = (rule: OrderRule): OrderRule => {
    const compare = (a: unknown, b: unknown) => {
      // A pair with the same value is not counted, though it still goes to the comparison, so the
      // order stays the same as without counting.
      if (a !== b) calls += 1;
      return rule.compare!(a, b);
    };
    // Rules without a comparison of their own pass through unchanged, and contribute nothing to
    // the count.
    return rule.compare ? { ...rule, compare } : rule;
  };
  sort(rules.map(count));
  return calls;
}

const records = createRecords(COUNT);
for (const [language, list] of Object.entries(titleWords)) {
  const words = list.split(' ');
  // Each language starts again from the same seed, so lists of equal length get words at the same
  // positions: a draw of 0.5 from 13 words picks index 6, 'garden' in English and 'Gärten' in
  // German.
  const random = createRandom(1);
  const pickWord = () => words[Math.floor(random() * words.length)]!;
  // Spreading makes new objects, which keeps the titles of `records` as they were for the next
  // language and for the last measurement.
  const translated = records.map((record) => ({
    ...record,
    title: `${pickWord()} ${pickWord()} ${Math.floor(random() * COUNT)}`,
  }));
  const rules = getSortOrder([{ field: title.slug, direction: 'asc' }], context);
  // The rules are prepared once outside, but `createRecordOrder` runs within each timed call, just
  // as the find and the grouping are created anew in theirs.
  const sort = (orderRules: OrderRule[]) => createRecordOrder(orderRules)(translated);
  const { order, find, group } = measure(20, {
    order: () => sort(rules),
    find: () => createRecordFind([title], context).find(translated, words[0]!),
    group: () => createRecordGrouping([{ field: title, direction: 'asc' }], context)(translated),
  });
  printFigure(`sorting/${language}/collations`, countCollations(sort, rules), 'pairs for the collator');
  printFigure(`sorting/${language}/order`, order, 'ms');
  printFigure(`sorting/${language}/find`, find, 'ms');
  printFigure(`sorting/${language}/group`, group, 'ms');
}

/**
 * No sort is given here, only the order of the grid view, and the records come straight from
 * `createRecords`, each a minute later than the one before.
 */
const { inOrder } = measure(50, {
  inOrder: () => createRecordOrder(getReportOrder(undefined, viewOrders.grid, context))(records),
});
printFigure('sorting/in-order/order', inOrder, 'ms, for records in the order of their creation');
