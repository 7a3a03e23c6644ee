/*
 * Works through the pages where a store keeps what its goods refer to: freight templates, variants
 * and the pickers for category, brand and template. Each test opens the app as the owner and first
 * provokes a refusal or a duplicate where the page guards against one. Results are mostly checked
 * by opening the saved entry again; the test of the free regions reads them through the API
 * instead.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { goodsTemplateDetail } from '@/api/goods'
import { arriveAt, openApp } from '../../../test/app'

const [OWNER, STORE] = [2, 208]
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * Narrows a search to one dialog, since a sheet and the page below it both have a button 保存.
 */
const sheet = (name: string) => page.getByRole('dialog', { name, exact: true })
const see = (text: string) => expect.poll(() => document.body.innerText).toContain(text)

test('a freight template has its own prices for chosen regions', async () => {
  await openApp({ path: `/pageAdmin/goods/goodsUpload/freightTemplate?merId=${STORE}`, user: OWNER })
  await button('新增运费模板').click()
  await page.getByPlaceholder('填写模板名称').fill('偏远加价')
  await page.getByPlaceholder('填写运费说明').fill('另计')
  await button('配送区域及运费').click()
  // Closing the sheet without adding a region counts as no entry, so saving the template is
  // refused below.
  await sheet('配送区域及运费').getByRole('button', { name: '关闭' }).click()
  await button('保存').first().click()
  await see('请编辑配送区域及运费')

  await button('配送区域及运费').click()
  const zones = sheet('配送区域及运费')
  await zones.getByRole('button', { name: '添加配送区域及运费' }).click()
  // The new row has no region yet, so the sheet refuses to save before the template is involved.
  await zones.getByRole('button', { name: '保存' }).click()
  await see('请选择区域')
  await zones.getByRole('button', { name: '配送区域', exact: true }).click()
  await page.getByRole('option', { name: '江苏省' }).click()
  // Takes a single city within the province, then returns to the top level to take another
  // province whole. The repeated tap on that province only brings a message; the saved text names
  // it once.
  await button('添加苏州市').click()
  await button('全部').click()
  await button('添加浙江省').click()
  await button('添加浙江省').click()
  await see('已经选择过了')
  await button('确定').click()
  await zones.getByRole('textbox', { name: '运费' }).last().fill('0.5')
  await zones.getByRole('button', { name: '保存' }).click()
  await button('保存').first().click()
  await arriveAt('pageAdmin/goods/goodsUpload/freightTemplate')

  await button('偏远加价').click()
  await button('配送区域及运费').click()
  // The template was opened again from the list, so these values come from what was saved. `zones`
  // still works because a locator searches anew whenever it is used.
  await see('苏州市,浙江省')
  await expect.element(zones.getByRole('textbox', { name: '运费' }).last()).toHaveValue('0.5')
})

test('regions that the server only has words for stay as they are', async () => {
  await openApp({ path: `/pageAdmin/goods/goodsUpload/addFreightTemplate?merId=${STORE}&shipping_id=42`, user: OWNER })
  // A function, because the same question is asked before the change and polled after it.
  const freeZones = async () => (await goodsTemplateDetail(STORE, 42)).data.free
  const [zone] = await freeZones()
  await button('包邮区域').click()
  const zones = sheet('指定包邮区域')
  await expect.element(zones.getByRole('button', { name: '选择地区' })).toHaveTextContent('江苏省,浙江省')
  await zones.getByRole('textbox', { name: '最低限购数' }).fill('3')
  await zones.getByRole('button', { name: '保存' }).click()
  await button('保存').first().click()
  // Only the number may change, and the typed '3' must arrive as the number 3. Everything else in
  // the zone, the regions included, has to equal what was read before.
  await expect.poll(freeZones).toEqual([{ ...zone, number: 3 }])
})

test('variants are made, changed and deleted', async () => {
  await openApp({ path: `/pageAdmin/goods/goodsUpload/mulSpecification?merId=${STORE}`, user: OWNER })
  await button('新增规格').click()
  await page.getByPlaceholder('填写规格名称').fill('水嘴')
  await button('保存').first().click()
  // A variant needs at least one attribute; the name alone is refused.
  await see('请添加规格属性')
  await button('添加规格属性').click()
  await page.getByPlaceholder(/尺码$/).fill('颜色')
  for (const value of ['红', '蓝']) {
    await page.getByPlaceholder(/^请输入规格属性/).fill(value)
    await button('添加').click()
  }
  await button('删除红').click()
  // The first save hands the attribute to the variant, the second one saves the variant itself.
  // Without the first, the attribute would still be only in the sheet.
  await sheet('规格属性').getByRole('button', { name: '保存' }).click()
  await button('保存').first().click()
  await arriveAt('pageAdmin/goods/goodsUpload/mulSpecification')

  await button('水嘴').click()
  await expect.element(page.getByRole('region', { name: '颜色' }).getByText('蓝')).toBeVisible()
  await button('返回').last().click()
  // Changes what a tap on a variant does: before it the tap opened the variant, from here on it
  // selects it for deletion.
  await button('管理').click()
  await button('删除').click()
  await see('请选择规格')
  await button('水嘴').click()
  await button('删除').click()
  await button('确定').click()
  await see('删除成功')
  await expect.element(button('水嘴')).not.toBeInTheDocument()
  // Another variant of the store must outlive the deletion.
  await expect.element(button('射嘴配件')).toBeVisible()
})

test('goods are sorted into several categories of the store, and get a brand and a freight template', async () => {
  await openApp({ path: '/demo/index?show=GoodsPickers', user: OWNER })
  await button('店铺分类').click()
  await page.getByRole('option', { name: '配件' }).click()
  await page.getByRole('option', { name: '塑化部件' }).click()
  await page.getByRole('option', { name: '止逆环' }).click()
  // The second tap on the same category brings a message and must not add it twice.
  await page.getByRole('option', { name: '止逆环' }).click()
  await see('已经选择过了')
  // Returns to the top level, so that a category from another branch joins the first. The button
  // then shows both, separated by a comma, in the order in which they were chosen.
  await button('全部').click()
  await page.getByRole('option').last().click()
  await page.getByRole('option').first().click()
  await page.getByRole('option').first().click()
  await button('确定').click()
  await expect.element(button('店铺分类')).toHaveTextContent(/^止逆环,/)

  // The first one, when the wheel isn't turned.
  await button('品牌').click()
  await button('确认').click()
  await expect.element(button('品牌')).toHaveTextContent('海科')

  await button('运费模板').click()
  await page.getByRole('option', { name: '重货物流' }).click()
  await expect.element(button('运费模板')).toHaveTextContent('重货物流')
  await button('运费模板').click()
  await button('管理').click()
  await arriveAt('pageAdmin/goods/goodsUpload/freightTemplate')
})
