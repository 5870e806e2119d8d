import { menuEntries, storeOwner } from '../../common/menus/entries'

menuEntries([
  { desc: '我的加盟店', icon: 'store', opens: 'myStore', places: { personalCenter: 70 }, types: storeOwner },
  { desc: '资格证书', icon: 'award', opens: 'qualificationCertificatelist', places: { personalCenter: 100 } },
  { desc: '补充资料', icon: 'id-card', opens: 'info', places: { personalCenter: 190 } },
])
