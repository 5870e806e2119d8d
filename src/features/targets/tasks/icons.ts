/*
 * Finds the icon for a task by the task's Chinese name. The table groups the names that share an
 * icon, and the lookup returns the icon of the first group containing the name.
 */
import type { Component } from 'vue'
import IconSurvey from '~icons/lucide/camera'
import IconFields from '~icons/lucide/clipboard-pen'
import IconViewing from '~icons/lucide/eye'
import IconAgency from '~icons/lucide/file-signature'
import IconPapers from '~icons/lucide/folder-check'
import IconHouse from '~icons/lucide/house-plus'
import IconKey from '~icons/lucide/key-round'
import IconRecruit from '~icons/lucide/megaphone'
import IconCustomerFollow from '~icons/lucide/message-circle-more'
import IconHouseFollow from '~icons/lucide/notebook-pen'
import IconVr from '~icons/lucide/rotate-3d'
import IconShop from '~icons/lucide/store'
import IconCustomer from '~icons/lucide/user-plus'
import IconVideo from '~icons/lucide/video'

/**
 * A row is one icon followed by any number of names. Names are compared whole, so 拍摄VR and VR实勘
 * can sit in different rows.
 */
const icons: [Component, ...names: string[]][] = [
  [IconHouse, '新增租房', '新增售房', '修改房源状态', '新增写字楼'],
  [IconKey, '新增钥匙', '钥匙'],
  [IconAgency, '单边代理'],
  [IconSurvey, '图片', '拍摄实勘'],
  [IconRecruit, '全民招募'],
  [IconVideo, '拍摄抖音'],
  [IconCustomer, '新增客源'],
  [IconCustomerFollow, '客源跟进'],
  [IconViewing, '新房带看', '二手带看', '租赁带看', 'VR实勘', '陪看'],
  [IconFields, '录入售房', '录入租房', '重点字段', '陪签'],
  [IconVr, '拍摄VR'],
  [IconPapers, '备件'],
  [IconHouseFollow, '房源跟进'],
  [IconShop, '新增商铺'],
]

/**
 * Skips the icon when searching a row, then takes it as element 0: 钥匙 is in the second row and
 * gives `IconKey`. A name that no row has gives undefined, so the caller must manage without an
 * icon.
 */
export const taskIcon = (name: string | null): Component | undefined => icons.find(([, ...names]) => names.includes(name ?? ''))?.[0]
